/*
 * Lays out the windows of the family's ghost fight as data: the main frame, the invitation, the
 * notice of an inspiration, the panel on the map, and two rankings with the row of one of them.
 * The trees hold places, sizes and ids but no behaviour; parts without a text key get their words
 * at run time. Code and tests find the parts by these ids, so an id must change together with
 * whatever reads it. A map from names to trees hands them out.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartData,
  ProgressBar,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import {
  Card,
  CardGround,
  color,
  Frame,
  familyColor,
  MainAction,
  MapPanel,
  PlaceGround,
  Popup,
} from '#widgets/look/index';

/**
 * Serves both as the height of the frame's scene and in TOP, so parts laid over the scene move
 * along when it changes: TOP is -266, and TOP + 84 is -182.
 */
const SCENE = 250;
/** From the upper edge of the room for a frame's own parts up to that of its scene. */
const TOP = -(SCENE + 16);

/**
 * The height of 108 sets how calls must be spaced: the card at 92 ends at 200, and the next one,
 * at 208, leaves a gap of 8.
 */
const preview = (id: string, textKey: 'ghost_part' | 'ghost_family', top: number): PartData => (
  <Group left={0} right={0} top={top} height={108}>
    <Card fill />
    <Label style="gold" textKey={textKey} left={14} top={9} />
    <Part is="PreviewList" id={id} left={12} width={424} top={34} />
  </Group>
);

/**
 * Two pairs of parts share a place here and rely on code to show the right one: the stars with the
 * life bar lie where the quiet label lies, and the buttons to attack and to call are both the main
 * action.
 */
const frame = (
  <Frame
    family="clan"
    titleKey="familyghost32"
    height={732}
    scene={{ view: 'aurora-deadTree-stupa-haunted', height: SCENE }}
  >
    <Group id="beginGrop" left={6} top={TOP + 84} width={250} height={60}>
      <Part is="StarRow" id="quaStars" places={5} size={26} />
      <ProgressBar id="culPro" kind="life" left={0} right={64} bottom={8} />
      <Label id="culProLab" style="count" size={18} right={0} bottom={3} stroke={3} strokeColor={0x17121f} />
    </Group>
    <Label
      id="noneImg"
      style="text"
      textKey="ghost_quiet"
      width={230}
      left={6}
      top={TOP + 84}
      stroke={3}
      strokeColor={0x2a1d1c}
    />
    <Group right={-4} top={TOP + 34} layout={columns({ gap: 6 })}>
      <Button id="helpBtn" kind="round" label="?" />
    </Group>
    <Label style="text" textKey="famiilygoast01" width={440} textAlign="center" left={0} top={0} />
    <Group left={0} right={0} top={32} height={50}>
      <Card fill />
      <Image source="icons/sign/ringing-bell.png" width={30} height={30} left={12} verticalCenter={0} />
      <Label style="text" textKey="ghost_points" left={52} top={5} />
      <Label id="callProLab" style="count" size={17} right={14} top={6} />
      <ProgressBar id="callPro" kind="family" left={52} right={14} bottom={7} />
    </Group>
    {preview('participationList', 'ghost_part', 92)}
    {preview('familyList', 'ghost_family', 208)}
    <Group left={0} right={0} bottom={70} height={40}>
      <Part is="TriesView" id="triesView" left={0} verticalCenter={0} />
      <Group right={0} verticalCenter={0} layout={columns({ gap: 6 })}>
        <Button id="atkRankBtn" kind="small" labelKey="ghost_strikers" />
        <Button id="rankBtn" kind="small" labelKey="ghost_families" />
      </Group>
    </Group>
    <MainAction id="atkBtn" />
    <MainAction id="callBtn" />
  </Frame>
);

/**
 * Neither button has a text key, since the words change while it is open: the one to accept counts
 * down, as in "Accept (30s)".
 */
const call = (
  <Popup family="clan" width={400}>
    <Image source="relic/bell.png" width={110} height={110} />
    <Label id="descLab" style="text" width={350} textAlign="center" />
    <Group layout={columns({ gap: 14, align: 'middle' })}>
      <Button id="noBtn" kind="plain" minWidth={120} />
      <Button id="yesBtn" kind="primary" minWidth={170} />
    </Group>
  </Popup>
);

/**
 * The radius of 43 is half the height of 86, which rounds the ends fully. The head ends at 74, and
 * a long name shrinks to end by 318 of 340.
 */
const cheer = (
  <Skin width={340} height={86}>
    <Group fill palette="clan">
      <CardGround radius={43} fillAlpha={0.88} lineColor={familyColor.accent} lineWidth={2} />
      <Part is="HeadCell" id="headCell" width={62} height={62} left={12} verticalCenter={0} />
      <Label id="nameLab" style="title" size={22} left={88} top={14} maxLines={1} shrinks maxWidth={230} />
      <Label id="descLab" style="text" textColor={color.good} left={88} top={46} />
    </Group>
  </Skin>
);

const onMap = (
  <MapPanel palette="clan" width={134}>
    <Label id="timeLab" style="number" size={24} textColor={color.text} />
    <Label id="bonusLab" style="text" size={16} textColor={color.good} width={120} textAlign="center" />
    <Button id="inspireBtn" kind="smallPrimary" />
    <Part is="CostLine" id="costLine" />
  </MapPanel>
);

const members = (
  <Popup family="clan" titleKey="ghost_strikers" width={450}>
    <List id="rankList" itemRenderer="FamilyGhostAtkRankItem" layout={rows({ gap: 5 })} />
    <Label id="myRankLab" style="gold" />
  </Popup>
);

/**
 * Names shrink to end by 260, which keeps them clear of the score that grows leftwards from the
 * right edge.
 */
const member = (
  <Skin width={416} height={40}>
    <PlaceGround fill />
    <Label id="rankLab" style="title" size={20} left={16} verticalCenter={0} />
    <Label id="nameLab" style="text" left={60} verticalCenter={0} maxLines={1} shrinks maxWidth={200} />
    <Label id="scoreLab" style="count" size={18} right={16} verticalCenter={0} />
  </Skin>
);

const families = (
  <Popup family="clan" titleKey="ghost_families" width={472}>
    <Part is="RankBoard" id="board" width={436} height={440} />
  </Popup>
);

/**
 * The row's name also stands in the list's itemRenderer and in registerPart, so these must be
 * renamed together.
 */
export const skins: Record<string, SkinData> = {
  FamilyGhostView: frame,
  FamilyGhostAlertsPopUi: call,
  FamilyGhostInTipPopUi: cheer,
  FamilyGhostMapView: onMap,
  FamilyGhostAtkRankPopui: members,
  FamilyGhostAtkRankItem: member,
  FamilyGhostRankPopui: families,
};
