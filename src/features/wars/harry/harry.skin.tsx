/*
 * Lays out what the war shows: the hub page, its popups and the bars on the battle map. Small
 * builder functions make the pieces that are used more than once, the constants hold the measures
 * that several pieces share, and the record at the end gives each skin the name under which it is
 * found. The ids are the link to the code, as `HarryView` declares a field for each part of the
 * hub that it fills. Parts that take turns lie in the same place, and the code chooses which one
 * is seen.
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
  type PartProps,
  ProgressBar,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import {
  Card,
  camps,
  color,
  DarkPlate,
  familyColor,
  MainAction,
  PageButtons,
  PictureButton,
  PlaceGround,
  PlaceMark,
  Popup,
  ResultPanel,
  RowList,
  Showcase,
} from '#widgets/look/index';

/**
 * The width of the hub and the height of the landscape at its top. The rows below are measured
 * from that height.
 */
const WIDTH = 444;
const LAND = 332;
/**
 * The hue of the defending camp, then that of the attacking one.
 */
const [SHIELD, SWORDS] = [0x3b6fa8, 0xa8443b];

// The hub

/** A sect under its emblem. */
const Emblem = ({ id, size, ...place }: { id: string; size: number } & PartProps<'Group'>): PartData => (
  <Group width={size} height={size} {...place}>
    <DarkPlate radius={size / 2} />
    <Image id={id} width={size * 0.74} height={size * 0.74} horizontalCenter={0} verticalCenter={0} />
  </Group>
);

/**
 * A coloured plate with a caption above and a name below, leaving the middle free for the emblems
 * laid over it. The name has to stay on one line and shrinks to fit 206 of the 218, as the
 * attackers' label holds two sect names at once.
 */
const Camp = ({ hue, textKey, id, ...place }: CampLook): PartData => (
  <Group width={218} height={104} {...place}>
    <Rectangle fill radius={10} color={hue} colorTo={0x1b171b} fillAlpha={0.7} lineColor={color.cardLine} />
    <Label style="quiet" size={15} textKey={textKey} horizontalCenter={0} top={5} />
    <Label
      id={id}
      style="text"
      size={16}
      bold
      horizontalCenter={0}
      bottom={5}
      maxLines={1}
      shrinks
      maxWidth={206}
    />
  </Group>
);
/**
 * The two keys are spelled out, so another caption has to be added here before a camp can use it.
 */
interface CampLook extends PartProps<'Group'> {
  hue: number;
  textKey: 'harry_defender' | 'harry_attackers';
  id: string;
}

/**
 * The camps begin 10 below the landscape, at 332 + 10 = 342.
 */
const CAMPS = LAND + 10;
/**
 * A camp is 104 high, so this leaves another 10 below it: 342 + 114 = 456.
 */
const PHASE = CAMPS + 114;

/**
 * Two camps of 218 leave a gap of 8 in the width of 444. The emblems are centred by hand: the
 * defender's runs from 86 to 132, with its middle at 109, half a camp. The attackers' run from 56
 * to 102 and from 116 to 162 off the right edge, again around 109. They come after the camps so
 * that they are drawn over them. `worshipGroup` and `rewardGroup` share one place and height, and
 * `HarryView` shows one of them at a time.
 */
const view = (
  <Skin>
    <Group fill palette="battle">
      <Showcase family="battle" view="dusk-pagoda-banner-pine-throne" width={WIDTH} height={LAND}>
        <Part is="AppellIcon" id="appellIcon" left={16} bottom={92} width={150} height={42} />
        <Group right={8} top={10} layout={columns({ gap: 6 })}>
          <Button id="descBtn" kind="round" label="?" />
        </Group>
        <Group left={12} top={12} layout={rows({ gap: 6 })}>
          <Button id="joinBtn" kind="pill" labelKey="harry_rewards" />
          <Button id="periodBtn" kind="pill" labelKey="462" />
        </Group>
      </Showcase>
      <Camp hue={SHIELD} textKey="harry_defender" id="defLab" left={0} top={CAMPS} />
      <Emblem id="defImg" size={46} left={86} top={CAMPS + 27} />
      <Camp hue={SWORDS} textKey="harry_attackers" id="atkLab" right={0} top={CAMPS} />
      <Emblem id="atkImg1" size={46} right={116} top={CAMPS + 27} />
      <Emblem id="atkImg2" size={46} right={56} top={CAMPS + 27} />
      <Group id="worshipGroup" left={0} right={0} top={PHASE} height={110}>
        <Card fill />
        <Image source="relic/incense.png" width={84} height={84} left={12} verticalCenter={0} />
        <Group left={108} right={12} verticalCenter={0} layout={rows({ gap: 4 })}>
          <Label style="gold" size={18} textKey="harry48" />
          <Label id="skilldescTxt" style="text" size={16} width={320} wordWrap />
          <Label id="worshipTxt" style="quiet" size={16} />
        </Group>
      </Group>
      <Group id="rewardGroup" left={0} right={0} top={PHASE} height={110}>
        <Card fill />
        <Label style="gold" size={18} textKey="harry_rewards" left={14} top={8} />
        <Part is="PreviewList" id="rewardList" left={12} width={300} top={34} />
        <Group right={12} top={0} width={110} height={110}>
          <Label
            style="gold"
            size={18}
            textKey="harry_best"
            horizontalCenter={0}
            top={8}
            maxWidth={110}
            shrinks
          />
          <Part is="PreviewList" previewKey="42_101" width={64} horizontalCenter={0} top={34} />
        </Group>
      </Group>
      <Label id="descTimeLab" style="heading" size={20} horizontalCenter={0} top={PHASE + 124} />
      <Button id="worshipBtn" kind="main" left={52} right={52} bottom={4} />
      <MainAction id="enterBtn" labelKey="harry32" />
    </Group>
  </Skin>
);

// Popups

const LIST = 436;

/**
 * The first part needs 244 for its two rows of prizes and has 254. Both parts are named by their
 * keys in the record at the end.
 */
const join = (
  <Popup family="battle" titleKey="harry_rewards" width={LIST + 28}>
    <Part is="HarryJoinMartialArtView" width={LIST} height={254} />
    <Part is="HarryJoinOneView" width={LIST} height={340} />
  </Popup>
);

/**
 * A card with a caption and a row of gifts. The number completes the key of the preview, so 2
 * looks up `42_2`.
 */
const Prize = ({ textKey, preview, ...place }: PrizeLook): PartData => (
  <Group height={118} {...place}>
    <Card fill />
    <Label style="gold" size={17} textKey={textKey} horizontalCenter={0} top={7} />
    <Part is="PreviewList" previewKey={`42_${preview}`} left={4} right={4} top={32} />
  </Group>
);
interface PrizeLook extends PartProps<'Group'> {
  textKey: 'harry2' | 'harry3' | 'harry_day';
  preview: number;
}

/**
 * Two cards of 214 leave 8 between them in the width of 436, and the third starts at 118 + 8 = 126
 * for the same gap. `getBtn` and `gotImg` overlap in the corner of that third card, so showing
 * both would draw one over the other.
 */
const sectPrizes = (
  <Skin>
    <Prize textKey="harry2" preview={2} left={0} width={214} top={0} />
    <Prize textKey="harry3" preview={3} right={0} width={214} top={0} />
    <Prize textKey="harry_day" preview={4} left={0} width={LIST} top={126} />
    <Button id="getBtn" kind="smallPrimary" labelKey="104" right={12} top={176} />
    <Label id="gotImg" style="quiet" textKey="goal_claimed" right={18} top={186} />
  </Skin>
);

/**
 * The list starts at 28 to leave room for the player's own score and place above it.
 */
const ranked = (
  <Skin>
    <Label id="myScoreLab" style="text" size={17} left={4} top={0} />
    <Label id="myRankLab" style="gold" size={17} right={4} top={0} />
    <RowList id="rankList" itemRenderer="HarryJoinOneItem" gap={5} virtual top={28} />
  </Skin>
);

/**
 * One set of measures for the chest in a ranking row and the one on the map bar, so the two look
 * alike.
 */
const CHEST = { source: 'relic/chest.png', size: 42, margin: 3 } as const;

/**
 * One row of a ranking, with or without a chest. With it, the value moves from 14 to 62 off the
 * right edge: the chest takes 6 + 42, and even with its margin of 3 on both sides that ends at 54.
 */
const place = (hasBox: boolean) => (
  <Skin width={LIST} height={52}>
    <PlaceGround />
    <PlaceMark />
    <Label id="nameLab" style="text" size={18} left={60} verticalCenter={0} />
    <Label id="valueLab" style="quiet" size={17} right={hasBox ? 62 : 14} verticalCenter={0} />
    {hasBox && <PictureButton id="boxBtn" {...CHEST} right={6} verticalCenter={0} />}
  </Skin>
);

/**
 * The page group is empty and has a fixed size, so the popup keeps its height whichever page is
 * put in.
 */
const ranking = (
  <Popup family="battle" titleKey="harry42" width={LIST + 28}>
    <PageButtons labelKeys={['martialart55', 'martialart54']} minWidth={130} />
    <Group id="pageGroup" width={LIST} height={430} />
  </Popup>
);

/**
 * Three rows of 116 with two gaps of 10, starting at 40, end at 408.
 */
const sects = (
  <Skin>
    <Label id="guardLab" style="heading" size={20} horizontalCenter={0} top={2} />
    <List id="rankList" itemRenderer="HarryMartialArtItem" left={0} top={40} layout={rows({ gap: 10 })} />
  </Skin>
);

/**
 * The score stands 78 off the right edge to stay clear of the crown, which reaches to 18 + 44 =
 * 62. On the left the emblem ends at 98 and the names begin at 114.
 */
const sect = (
  <Skin width={LIST} height={116}>
    <Card fill />
    <Emblem id="emblemImg" size={84} left={14} verticalCenter={0} />
    <Group left={114} verticalCenter={0} layout={rows({ gap: 4 })}>
      <Label id="sectLab" style="title" size={22} />
      <Label id="nameLab" style="text" size={18} />
    </Group>
    <Label id="scoreLab" style="number" size={28} right={78} verticalCenter={0} />
    <Image
      id="winImg"
      source="icons/seat/crown.png"
      tint={color.title}
      width={44}
      height={44}
      right={18}
      verticalCenter={0}
    />
  </Skin>
);

/**
 * The list has no size of its own here, unlike the one in `best`, which uses the same rows.
 */
const everybody = (
  <Skin>
    <RowList id="rankList" itemRenderer="HarryOneItem" gap={5} virtual />
  </Skin>
);

const boxes = (
  <Popup family="battle" titleKey="harry43" width={LIST + 28}>
    <RowList id="boxList" itemRenderer="HarryBoxItem" gap={2} width={LIST} height={500} />
  </Popup>
);

/**
 * Uses the plain row without a chest. With nobody to list, `emptyKey` names the text to show
 * instead.
 */
const best = (
  <Popup family="battle" titleKey="harry_top" width={LIST + 28}>
    <RowList
      id="rankList"
      itemRenderer="HarryOneItem"
      gap={5}
      width={LIST}
      height={500}
      emptyKey="list_empty"
    />
  </Popup>
);

/**
 * The children set no positions, as placing them is left to `ResultPanel`. The rows have the width
 * of the popup lists and scroll up and down only.
 */
const results = (
  <ResultPanel>
    <Label id="descLab" style="heading" size={22} />
    <List id="factionList" itemRenderer="ResultHarryItem" layout={rows({ gap: 8 })} />
    <Label id="ownLab" style="gold" />
    <Label style="quiet" size={16} textKey="harry38" />
    <Scroller id="rowScroller" maxHeight={10} horizontal="off">
      <List id="rowList" width={LIST} layout={rows({ gap: 8 })} />
    </Scroller>
  </ResultPanel>
);

// On the map

const glass = { radius: 10, color: 0x1c2026, fillAlpha: 0.84 } as const;

/**
 * Three sects of 116 with two gaps of 5 take 358, and the box group begins at 472 - 110 = 362, so
 * a fourth sect would run into it. `totalBtn` starts at 72 and so hangs below the bar, whose
 * height is 66.
 */
const mapBar = (
  <Skin width={472} height={66}>
    <List id="sectList" itemRenderer="HarrySectItem" left={0} top={0} layout={columns({ gap: 5 })} />
    <Group right={0} top={0} width={110} height={66}>
      <Rectangle fill {...glass} lineColor={color.edge} lineWidth={1.5} />
      <Label id="timeLab" style="number" size={22} textColor={color.title} left={10} top={6} />
      <Label id="scoreLab" style="text" size={15} left={10} bottom={8} />
      <PictureButton id="boxBtn" {...CHEST} right={2} top={1} />
    </Group>
    <Button id="totalBtn" kind="pill" labelKey="harry_top" right={0} top={72} />
  </Skin>
);

/**
 * The state `own` gives the frame another colour and a thicker line. The name may take 104, the
 * width less 6 on either side, and shrinks if it is longer.
 */
const sectBar = (
  <Skin width={116} height={66}>
    <Rectangle
      fill
      {...glass}
      lineColor={color.cardLine}
      lineWidth={1.5}
      states={{ own: { lineColor: color.title, lineWidth: 2.5 } }}
    />
    <Image id="emblemImg" width={32} height={32} left={6} top={6} />
    <Image
      id="shieldImg"
      source="icons/seat/crown.png"
      tint={color.title}
      width={18}
      height={18}
      right={6}
      top={6}
    />
    <Label id="scoreLab" style="number" size={18} left={44} top={8} />
    <Label id="nameLab" style="text" size={13} left={6} bottom={12} maxLines={1} shrinks maxWidth={104} />
    <ProgressBar id="proBar" kind="thin" left={6} right={6} bottom={4} />
  </Skin>
);

/**
 * The guard's button stays on top, and the heads are put into the group below it. Both stand in a
 * row layout, so the column grows downwards with the same gap of 6 throughout.
 */
const right = (
  <Skin>
    <Group layout={rows({ gap: 6 })}>
      <Part is="HarryHeadMapBtn" id="guardBtn" />
      <Group id="headGroup" layout={rows({ gap: 6 })} />
    </Group>
  </Skin>
);

/**
 * `headCell` and `guardImg` share the upper place, so one skin serves for a player as well as for
 * the guard. `barRect` lies exactly over a dark rectangle of the same size, which comes to light
 * as the bar gets shorter. `selImg` stands last so that its frame is drawn over everything else.
 */
const head = (
  <Skin width={77} height={78}>
    <Rectangle fill {...glass} lineColor={color.cardLine} />
    <Part is="HeadCell" id="headCell" width={40} height={40} horizontalCenter={0} top={4} />
    <Image id="guardImg" source="relic/pagoda.png" width={46} height={46} horizontalCenter={0} top={4} />
    <Label
      id="nameLab"
      style="text"
      size={13}
      horizontalCenter={0}
      top={48}
      maxWidth={75}
      maxLines={1}
      shrinks
    />
    <Rectangle x={6} y={67} width={65} height={6} color={0x3a1a18} />
    <Rectangle id="barRect" x={6} y={67} width={65} height={6} color={0xd9503f} />
    <Rectangle id="selImg" fill radius={10} lineColor={familyColor.accent} lineWidth={3} />
  </Skin>
);

/**
 * Only the list: the number of nodes sets its width, with 8 between them.
 */
const bottom = (
  <Skin>
    <List id="nodeList" itemRenderer="HarryNodeItem" layout={columns({ gap: 8 })} />
  </Skin>
);

/**
 * The frame takes the light blue of the camps in the state `own` and their light red in `enemy`.
 * In neither state does it have a colour set here.
 */
const node = (
  <Skin width={84} height={70}>
    <Rectangle
      fill
      {...glass}
      lineWidth={2}
      states={{ own: { lineColor: camps.blue.light }, enemy: { lineColor: camps.red.light } }}
    />
    <Image id="nodeImg" width={48} height={48} horizontalCenter={0} top={3} />
    <ProgressBar id="proBar" kind="gold" left={7} right={7} bottom={6} />
  </Skin>
);

/** Beside the column of heads. */
const notice = (
  <Skin width={320} height={70}>
    <Rectangle fill {...glass} radius={35} lineColor={color.title} lineWidth={2} />
    <Label id="nameLab" style="title" size={21} horizontalCenter={0} top={10} />
    <Label id="descLab" style="text" size={17} horizontalCenter={0} bottom={11} />
  </Skin>
);

/**
 * The keys have to match the names used elsewhere: `HarryView` passes its own to `super`, while
 * `is` and `itemRenderer` above name others. Renaming one means changing both places. `place` is
 * called twice, giving the joining list a row with a chest and the other rankings one without. The
 * record has to stay below the constants, since it reads them as soon as the module loads.
 */
export const skins: Record<string, SkinData> = {
  HarryView: view,
  HarryJoinFrame: join,
  HarryJoinMartialArtView: sectPrizes,
  HarryJoinOneView: ranked,
  HarryJoinOneItem: place(true),
  HarryRankFrame: ranking,
  HarryMartialArtView: sects,
  HarryMartialArtItem: sect,
  HarryOneView: everybody,
  HarryOneItem: place(false),
  HarryBoxFrame: boxes,
  HarryTotalFrame: best,
  ResultsHarryFrame: results,
  HarryMapFrame: mapBar,
  HarrySectItem: sectBar,
  HarryRightMapFrame: right,
  HarryHeadMapBtn: head,
  HarryBottomMapFrame: bottom,
  HarryNodeItem: node,
  HarryPlateNoticeView: notice,
};
