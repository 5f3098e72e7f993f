/*
 * Lays out the page of the area, one item of its list, the battle frame and the red bag. The
 * record at the end ties each layout to a class by name, and the ids inside match the fields that
 * the class declares, so an id and its field have to be renamed together. Parts that share a spot
 * are all present in the layout, and the class decides which of them is visible.
 */
import { spots } from '#engine/skin/layouts';
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Path,
  ProgressBar,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, color, Frame, familyColor, Popup, RedDot } from '#widgets/look/index';

/**
 * Height of the scene at the head of the page. Subtracting it from a top lifts a part up into the
 * scene: 34 - 236 puts the holder's head at -202.
 */
const SHOW = 236;
/**
 * One box for the open and the closed half, so that switching between them moves nothing. Its
 * height also goes into that of the frame: 236 + 436 + 42 makes 714.
 */
const LAND = { top: 0, height: 436 } as const;
/**
 * Size of one item of the list. The name may take the full width, and the subject stands at half
 * of it, at 54.
 */
const CELL = { width: 108, height: 112 } as const;

/** Seven places in the dark, and the way between them: six around the boss. */
const PLACES = [82, 76, 222, 214, 362, 76, 82, 214, 362, 214, 82, 352, 362, 352];
/**
 * Runs through the same points as PLACES: a closed loop over the six outer ones, then a straight
 * line from 82 to 362 that crosses the middle at 222 214. Whoever moves a place has to move the
 * way with it.
 */
const WAY =
  'M82 76 C140 20 304 20 362 76 S400 160 362 214 S400 300 362 352 S150 420 82 352 S40 270 82 214 S40 130 82 76 M82 214 H362';

/**
 * Three pairs share their room here, and the view shows one of each pair at most: challengeBtn and
 * cdGroup in the corner of the scene, openGroup and closeGroup in the box of LAND, and entryGroup
 * and emptyGroup inside closeGroup. The id emptyGroup belongs to a plain label, which is enough
 * because the view merely shows or hides it. The claim button has a top of -18 and so lies across
 * the edge between scene and land.
 */
const page = (
  <Frame
    family="realm"
    scene={{ view: 'mist-stupa-rock-shadow', height: SHOW }}
    titleKey="dsa_tab"
    height={SHOW + LAND.height + 42}
  >
    <Group left={2} top={34 - SHOW} layout={columns({ gap: 10, align: 'middle' })}>
      <Part is="HeadCell" id="headCell" width={62} height={62} touchEnabled />
      <Label id="vipLab" style="gold" size={20} shadow={4} />
    </Group>
    <Label id="countLab" style="text" bold stroke={3} strokeColor={0x2a1d1c} right={4} top={12 - SHOW} />
    <Button id="challengeBtn" kind="primary" labelKey="dsa_19" right={0} top={-72} />
    <Group id="cdGroup" right={0} top={-72} layout={rows({ gap: 0, align: 'right' })}>
      <Label style="quiet" textKey="dsa_5" shadow={4} />
      <Label id="cdLab" style="number" size={26} textColor={color.text} shadow={4} />
    </Group>
    <Group id="openGroup" left={0} right={0} top={LAND.top} height={LAND.height}>
      <Rectangle fill radius={12} color={0x1a2140} colorTo={0x0c1020} lineColor={familyColor.accentShade} />
      <Path d={WAY} lineColor={familyColor.accent} lineWidth={2} lineAlpha={0.35} />
      <List id="areaList" fill itemRenderer="DarkShadowAreaItem" layout={spots(PLACES)} />
    </Group>
    <Group id="closeGroup" left={0} right={0} top={LAND.top} height={LAND.height}>
      <Card fill />
      <Group id="entryGroup" fill>
        <Image source="relic/gate.png" width={150} height={150} horizontalCenter={0} top={18} />
        <Group horizontalCenter={0} top={176} layout={rows({ gap: 6, align: 'center' })}>
          <Label id="condLab1" style="text" />
          <Label id="condLab2" style="text" />
        </Group>
        <Label style="gold" textKey="dsa_24_1" horizontalCenter={0} top={240} />
        <Part is="PreviewList" id="rewardList" maxWidth={260} horizontalCenter={0} top={266} />
        <Button id="enterBtn" kind="main" labelKey="dsa_18" left={80} right={80} bottom={14} />
      </Group>
      <Label
        id="emptyGroup"
        style="quiet"
        size={20}
        textKey="dsa_none"
        horizontalCenter={0}
        verticalCenter={0}
      />
    </Group>
    <Button id="claimBtn" kind="primary" labelKey="104" horizontalCenter={0} top={-18} />
  </Frame>
);

/**
 * Later parts are drawn over earlier ones, so lock, time and dot lie above the subject. The ring
 * of newRect stands 4 outside the plate on all sides: left 10 against 14, height 88 against 80,
 * and a radius of 44 against 40 to keep the curves parallel. The lock ends at 28 + 26 = 54 and the
 * time begins at 58, so the two do not touch. The name is held to one line and shrinks, because
 * the cell has no room for a second.
 */
const area = (
  <Skin {...CELL}>
    <Rectangle
      left={14}
      right={14}
      top={0}
      height={80}
      radius={40}
      color={0x2c3a6a}
      colorTo={0x151c38}
      lineColor={familyColor.accentShade}
      lineWidth={2}
    />
    <Rectangle
      id="newRect"
      left={10}
      right={10}
      top={-4}
      height={88}
      radius={44}
      lineColor={familyColor.accent}
      lineWidth={3}
    />
    <Part is="SubjectView" id="subjectView" x={CELL.width / 2} y={68} tall={56} broad={66} />
    <Image
      id="lockImg"
      source="goods_json.cell_lock_png"
      width={26}
      height={26}
      horizontalCenter={0}
      top={28}
    />
    <Group id="timeGroup" horizontalCenter={0} top={58} height={22}>
      <Rectangle fill radius={11} color={0x120f1c} fillAlpha={0.85} />
      <Label id="timeLab" style="gold" size={14} left={8} right={8} verticalCenter={0} />
    </Group>
    <Label
      id="nameLab"
      style="text"
      size={16}
      bold
      width={CELL.width}
      textAlign="center"
      bottom={4}
      maxLines={1}
      shrinks
    />
    <RedDot id="redPointImg" right={16} top={0} />
  </Skin>
);

/**
 * Builds the ids from the name: own gives ownHead, ownBar and ownPower, and king gives the three
 * for the opponent. The type allows just these two names, since HarmonyBattleFrame declares fields
 * for no others.
 */
const Side = ({ name, x }: { name: 'own' | 'king'; x: number }) => (
  <Group x={x} width={160} layout={rows({ gap: 8, align: 'center' })}>
    <Part is="HeadCell" id={`${name}Head`} width={92} height={92} />
    <ProgressBar id={`${name}Bar`} kind="family" width={130} />
    <Part is="PowerView" id={`${name}Power`} width={160} />
  </Group>
);

/**
 * The sides are 160 wide and start at 0 and 240 in a group of 400, which leaves a gap of 80 for
 * the swords of 56. The result label has no text of its own, as the class fills it once the clash
 * is over.
 */
const battle = (
  <Popup family="realm" titleKey="dsa_tab" width={440}>
    <Label id="nameLab" style="heading" />
    <Group width={400} height={158}>
      <Side name="own" x={0} />
      <Side name="king" x={240} />
      <Image
        source="icons/sign/crossed-swords.png"
        tint={familyColor.accent}
        width={56}
        height={56}
        horizontalCenter={0}
        top={20}
      />
    </Group>
    <Label id="resultLab" style="gold" size={24} />
    <Button id="confirmBtn" kind="primary" labelKey="7" />
  </Popup>
);

/**
 * Neither the description nor the button has a text key here, because both depend on whether the
 * bag has been sent and are set in draw.
 */
const bag = (
  <Popup family="realm" titleKey="dsa_bag">
    <Part is="HeadCell" id="headCell" width={76} height={76} />
    <Label id="nameLab" style="heading" />
    <Label id="descLab" style="text" width={340} textAlign="center" />
    <Button id="openBtn" kind="primary" />
  </Popup>
);

/**
 * The keys are the names of the classes. DarkShadowAreaItem is also named as itemRenderer of
 * areaList, so renaming that class concerns both spots.
 */
export const skins: Record<string, SkinData> = {
  DarkShadowAreaView: page,
  DarkShadowAreaItem: area,
  HarmonyBattleFrame: battle,
  HarmonyRedBagPopUi: bag,
};
