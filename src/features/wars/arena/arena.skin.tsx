/*
 * Describes the look of both arenas: the one of this server, with its rivals and prizes, and the
 * ladder of all servers with its finals, logs and rankings. Pages, popups and rows are separate
 * skins that refer to each other by name, through itemRenderer and is, and the table at the end
 * ties those names to the constants. Heights of scenes are constants from which the parts below
 * are placed, so changing one moves what follows it. Nothing here has behaviour; parts that code
 * has to reach carry an id.
 */
import {
  Button,
  CheckBox,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartData,
  ProgressBar,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import {
  Card,
  color,
  Empty,
  Frame,
  LacquerGround,
  MainAction,
  PlaceGround,
  Popup,
  RowList,
  RowOfGoods,
  Showcase,
  Strip,
} from '#widgets/look/index';

/**
 * Width of the pages' rows and of several popups. A fight of the finals splits it into two halves
 * of 222.
 */
const WIDTH = 444;
/**
 * A dark outline, spread into labels that have no ground of their own to stand out from.
 */
const DARK = { stroke: 3, strokeColor: 0x17121f } as const;

// The arena of this server

const ARENA = 182;
/** The line of ways below the scene. */
const WAYS = 44;
/**
 * Size of a rival's row. The rows begin at 182 + 44 + 50 = 276 and follow each other every 100,
 * with the gap of 8. The window for the figure is 92 - 4 = 88 high and clips, so a figure 138 tall
 * shows only in part.
 */
const RIVAL = { width: WIDTH, height: 92 };

/** The player's place, large as on a banner, beside himself. */
const arena = (
  <Skin>
    <Group fill palette="battle">
      <Showcase family="battle" view="dusk-gate-lanterns-arena" height={ARENA}>
        <Group left={14} top={12} layout={rows({ gap: 0 })} touchEnabled={false}>
          <Label textKey="arena_place" style="gold" size={19} {...DARK} />
          <Label
            id="rankLab"
            style="title"
            size={52}
            stroke={5}
            strokeColor={0x17121f}
            maxWidth={220}
            shrinks
          />
        </Group>
        <Group left={12} bottom={12} width={232} height={62}>
          <Rectangle fill radius={10} color={color.card} fillAlpha={0.8} />
          <Part is="HeadCell" id="headCell" width={48} height={48} left={7} verticalCenter={0} />
          <Label
            id="nameLab"
            style="text"
            size={19}
            bold
            left={64}
            top={8}
            maxLines={1}
            shrinks
            maxWidth={160}
          />
          <Label id="capLab" style="quiet" size={16} left={64} top={33} />
        </Group>
      </Showcase>
      <Group left={0} right={0} top={ARENA + 6} layout={columns({ gap: 8 })}>
        <Button id="boxBtn" kind="small" labelKey="107" percentWidth={33} />
        <Button id="rankBtn" kind="small" labelKey="462" percentWidth={33} />
        <Button id="intensify" kind="small" labelKey="arena_stronger" percentWidth={34} />
      </Group>
      <Group left={4} top={ARENA + WAYS + 6} layout={columns({ gap: 8, align: 'middle' })}>
        <Image source="icons/sign/crossed-swords.png" width={24} height={24} />
        <Label id="countLab" style="text" size={20} bold />
        <Button id="addBtn" kind="round" label="+" />
        <Label id="timeLab" style="quiet" size={16} maxLines={1} shrinks maxWidth={206} />
      </Group>
      <Button id="refreshBtn" kind="small" labelKey="martialart5" right={0} top={ARENA + WAYS + 6} />
      <List
        id="rivalList"
        left={0}
        top={ARENA + WAYS + 50}
        itemRenderer="ArenaRivalItem"
        layout={rows({ gap: 8 })}
      />
      <Group left={4} right={4} bottom={0} height={22}>
        <Label id="vipdesctxt" style="quiet" size={15} left={0} />
        <Label id="vipCountLab" style="quiet" size={15} right={0} />
      </Group>
    </Group>
  </Skin>
);

/** A step of the stairs to the top: the place, and who stands on it. */
const rival = (
  <Skin {...RIVAL}>
    <LacquerGround />
    <Group left={2} top={2} bottom={2} width={74} touchEnabled={false}>
      <Rectangle fill radius={9} color={0x17121f} fillAlpha={0.55} />
      <Label
        id="rankLab"
        style="number"
        size={34}
        horizontalCenter={0}
        verticalCenter={0}
        maxWidth={70}
        shrinks
      />
    </Group>
    <Group left={80} top={2} bottom={2} width={92} clip touchEnabled={false}>
      <Part is="SubjectView" id="subjectView" tall={138} broad={110} x={46} y={140} />
    </Group>
    <Group left={180} verticalCenter={0} layout={rows({ gap: 3 })}>
      <Label id="nameLab" style="text" size={19} bold maxLines={1} shrinks maxWidth={136} />
      <Label id="capLab" style="text" size={16} />
    </Group>
    <Group right={10} verticalCenter={0} layout={rows({ gap: 5, align: 'center' })}>
      <Button id="fightBtn" kind="smallPrimary" labelKey="arena_fight" minWidth={112} />
      <Button id="sweepBtn" kind="pill" labelKey="arena13" />
    </Group>
  </Skin>
);

/**
 * The list is as wide as its rows, 416, and has a fixed height. Five rows of 84 with gaps of 7
 * take 448 of the 480, so the edge of a sixth shows that there is more.
 */
const prizes = (
  <Popup family="battle" titleKey="107" width={WIDTH}>
    <Label textKey="arena_prizes" style="quiet" size={17} />
    <RowList id="bandList" itemRenderer="ArenaRankItem" gap={7} width={416} height={480} />
  </Popup>
);

/**
 * The place may wrap, as it can name a range. It ends at 14 + 134 = 148, which leaves 256 for the
 * goods before the margin of 12 on the right.
 */
const band = (
  <Skin width={416} height={84}>
    <PlaceGround />
    <Label id="rankLab" style="text" size={18} left={14} width={134} verticalCenter={0} wordWrap />
    <RowOfGoods id="itemGroup" right={12} verticalCenter={0} gap={8} itemRenderer="GoodsItemRenderer" />
  </Skin>
);

/**
 * Wider than the other popups of this arena, since the board inside takes 436.
 */
const places = (
  <Popup family="battle" titleKey="462" width={468}>
    <Part is="RankBoard" id="board" width={436} height={540} />
  </Popup>
);

// The ladder of all servers

const LADDER = 236;

/**
 * An empty holder that fills the page. The skin puts nothing into pageGroup, so whatever appears
 * there is added by code.
 */
const cross = (
  <Skin>
    <Group id="pageGroup" fill palette="battle" />
  </Skin>
);

/**
 * The parts are stacked below a scene of 236. The bar stands at 250, the first card runs from 276
 * to 406, the second from 414 to 526, and the time follows at 536. A card that grows needs the
 * offsets after it changed by hand. openGroup hangs from the bottom instead, and its id lets code
 * show or hide the tries, the checkbox and the action together.
 */
const home = (
  <Skin>
    <Showcase family="battle" view="aurora-pagoda-rock-ladder" height={LADDER}>
      <Group right={8} top={8} layout={columns({ gap: 6, align: 'middle' })}>
        <Button id="rankBtn" kind="pill" labelKey="462" />
        <Button id="historyBtn" kind="pill" labelKey="martialart21" />
        <Button id="descBtn" kind="round" label="?" />
      </Group>
    </Showcase>
    <ProgressBar id="scoreProgBar" kind="family" left={0} right={104} top={LADDER + 14} />
    <Label id="scoreTxt" style="text" size={17} right={4} top={LADDER + 10} />
    <Card left={0} right={0} top={LADDER + 40} height={130} padding={[14, 10]}>
      <Label textKey="ladder_today" style="heading" size={19} left={0} top={0} />
      <Label id="winCountTxt" style="count" size={19} right={0} top={0} />
      <Part is="StepBar" id="winBar" left={0} top={30} width={416} />
    </Card>
    <Card left={0} right={0} top={LADDER + 178} height={112} padding={[14, 10]}>
      <Label id="rewardLab" style="text" size={17} left={0} top={0} />
      <RowOfGoods id="rewardGroup" left={0} bottom={0} gap={6} itemRenderer="GoodsItemRenderer" />
    </Card>
    <Label id="timeTxt" style="gold" size={20} horizontalCenter={0} top={LADDER + 300} />
    <Group id="openGroup" left={0} right={0} bottom={0} height={126}>
      <Part is="TriesView" id="triesView" left={4} top={0} />
      <CheckBox id="autoBtn" labelKey="crossarena45" right={4} top={8} />
      <MainAction id="startBtn" labelKey="crossarena11" />
    </Group>
  </Skin>
);

// The finals

const FINALS = 136;
/**
 * The order counts: the first key becomes groupBtn_1, the last groupBtn_3.
 */
const GROUP_KEYS = ['crossarena46', 'crossarena47', 'crossarena48'] as const;

/**
 * The choice of a group, shared by the finals, their prizes and the ranking. The caller passes a
 * place or an id where it needs one; in a popup's column it can do without. Three buttons of at
 * least 120 with two gaps of 8 take 376, which is why the finals put it at 34: that centres it in
 * 444. The ids of the buttons are the same in all three skins, so code that handles them can be
 * the same too.
 */
const Groups = (place: { left?: number; top?: number; id?: string }): PartData => (
  <Group {...place} layout={columns({ gap: 8 })}>
    {GROUP_KEYS.map((key, index) => (
      <ToggleButton id={`groupBtn_${index + 1}`} kind="choice" labelKey={key} minWidth={120} />
    ))}
  </Group>
);

/**
 * Below the scene of 136 come the groups at 146, the rounds at 188 and the fights from 238 on. The
 * list is held by its top and by 70 from the bottom, so it takes up whatever height the page has
 * and stays clear of the action.
 */
const finals = (
  <Skin>
    <Showcase family="battle" view="frost-gate-arch-finals" height={FINALS}>
      <Label id="timeTxt" style="gold" size={19} {...DARK} left={16} top={10} />
      <Group right={8} bottom={10} layout={columns({ gap: 6 })}>
        <Button id="recordBtn" kind="pill" labelKey="martialart21" />
        <Button id="rewardBtn" kind="pill" labelKey="107" />
      </Group>
    </Showcase>
    <Groups left={34} top={FINALS + 10} />
    <Strip id="roundList" top={FINALS + 52} right={0} />
    <RowList
      id="pairList"
      itemRenderer="CrossArenaFinalsItem"
      gap={8}
      top={FINALS + 102}
      bottom={70}
      scrollerId="pairScroller"
    />
    <MainAction id="fightBtn" labelKey="ladder_fight_now" />
  </Skin>
);

/**
 * The height is needed twice, for the row and for the shade over a loser. The players begin at 22
 * and are 84 high, so they end at 106, just inside.
 */
const PAIR = { width: WIDTH, height: 108 };

/**
 * Order matters here: the shade comes after the players and before the buttons, so it darkens a
 * player but not what can be tapped. It covers one half, 222 wide, and has no side of its own;
 * code has to place it over the right player when that one has lost. It takes no touches. The left
 * button begins at 82, in line with the name above it.
 */
const pair = (
  <Skin {...PAIR}>
    <PlaceGround />
    <Part is="CrossArenaFinalsPlayer" id="leftPlayer" left={0} top={22} width={WIDTH / 2} />
    <Part is="CrossArenaFinalsPlayer" id="rightPlayer" right={0} top={22} width={WIDTH / 2} />
    <Label id="groupNameTxt" style="quiet" size={15} horizontalCenter={0} top={4} />
    <Image source="icons/sign/crossed-swords.png" width={26} height={26} horizontalCenter={0} top={42} />
    <Group id="loseMaskImg" width={WIDTH / 2} height={PAIR.height} touchEnabled={false}>
      <Rectangle fill radius={8} color={0x0c0a10} fillAlpha={0.62} />
    </Group>
    <Button id="leftBtn" kind="pill" left={82} bottom={3} />
    <Button id="rightBtn" kind="pill" right={14} bottom={3} />
  </Skin>
);

/**
 * One half of a fight, used for both sides. The head ends at 54, so the support fits below it at
 * 60. A name begins at 82 and shrinks at 128, which ends it at 210 of 222.
 */
const finalist = (
  <Skin width={WIDTH / 2} height={84}>
    <Part is="HeadCell" id="headCell" width={48} height={48} left={24} top={6} />
    <Group left={82} top={4} layout={rows({ gap: 1 })}>
      <Label id="nameLab" style="text" size={17} bold maxLines={1} shrinks maxWidth={128} />
      <Label id="capLab" style="quiet" size={15} />
    </Group>
    <Label id="standLab" style="gold" size={14} left={18} top={60} />
  </Skin>
);

/**
 * The list has no height of its own, unlike the long lists here that scroll. Note that itemGroup
 * is the list of rows in this skin, while in ArenaRankItem the same id names the goods of one row.
 */
const finalsPrizes = (
  <Popup family="battle" titleKey="22" width={WIDTH}>
    <Label textKey="crossarena42" style="quiet" size={16} />
    <Groups />
    <List id="itemGroup" itemRenderer="CrossArenaRewardItem" layout={rows({ gap: 6 })} />
  </Popup>
);

/**
 * Close to the row of the other arena's prizes, but with other ids: rankTxt and rewardGroup
 * instead of rankLab and itemGroup. A renderer written for one can't find its parts in the other.
 */
const finalsPrize = (
  <Skin width={416} height={78}>
    <PlaceGround />
    <Label id="rankTxt" style="text" size={18} left={14} width={150} verticalCenter={0} wordWrap />
    <RowOfGoods id="rewardGroup" right={12} verticalCenter={0} gap={8} itemRenderer="GoodsItemRenderer" />
  </Skin>
);

// What was

const log = (id: string, itemRenderer: 'CrossArenaHistoryItem' | 'CrossArenaRecordItem'): SkinData => (
  <Popup family="battle" titleKey="martialart21" width={WIDTH}>
    <RowList id={id} itemRenderer={itemRenderer} gap={4} width={416} height={440} emptyKey="ladder_no_log" />
  </Popup>
);

/**
 * A line of either log. The text stays on one line and shrinks at 394, which leaves 10 on the
 * right. Lines are 40 high with gaps of 4, so ten of them fit into the 440 of the popup.
 */
const line = (
  <Skin width={416} height={40}>
    <PlaceGround />
    <Label
      id="descLab"
      style="text"
      size={17}
      left={12}
      verticalCenter={0}
      maxLines={1}
      shrinks
      maxWidth={394}
    />
  </Skin>
);

/** Where the stage, the score and the reward of a place stand, from the right. */
const COLUMNS = { stage: 172, score: 100, reward: 10 };

/**
 * The picture and the number of a place share the same spot, 44 wide at 10 from the left. The
 * ground ends 4 above the bottom of the row. Stage, score and reward are placed from the right by
 * COLUMNS, so the headings can follow them. The vacant state dims the name of a place that nobody
 * holds.
 */
const rank = (
  <Skin width={436} height={70}>
    <PlaceGround bottom={4} />
    <Image id="rankImg" width={44} height={44} left={10} top={9} />
    <Label id="rankLab" style="digits" width={44} textAlign="center" left={10} top={18} />
    <Part is="HeadCell" id="headCell" width={46} height={46} left={60} top={8} />
    <Group left={114} top={8} height={46} layout={rows({ gap: 2, justify: 'middle' })}>
      <Label id="nameLab" style="text" states={{ vacant: { textColor: color.quiet } }} />
      <Label id="vipLab" style="gold" size={15} />
    </Group>
    <Image id="stageImg" width={40} height={40} right={COLUMNS.stage} top={11} />
    <Label
      id="valueLab"
      style="number"
      size={19}
      width={66}
      textAlign="center"
      right={COLUMNS.score}
      top={20}
    />
    <Button id="boxBtn" kind="pill" labelKey="107" right={COLUMNS.reward} top={16} />
  </Skin>
);

/**
 * Headings over the columns of the ranking. Each is placed by the same COLUMNS as the cells below.
 * The stage needs a correction of 10, because its heading is 60 wide and the picture 40: both then
 * have their middle 172 + 20 = 192 from the right.
 */
const heads = (
  <Group width={436} height={20}>
    <Label
      textKey="crossarena62"
      style="quiet"
      size={15}
      width={60}
      textAlign="center"
      right={COLUMNS.stage - 10}
    />
    <Label
      textKey="crossarena63"
      style="quiet"
      size={15}
      width={66}
      textAlign="center"
      right={COLUMNS.score}
    />
    <Label
      textKey="crossarena64"
      style="quiet"
      size={15}
      width={84}
      textAlign="center"
      right={COLUMNS.reward}
    />
  </Group>
);

/**
 * Has no title; the two choices of service stand at its head. The groups get an id as a whole, so
 * code can reach all three at once. Six rows of 70 with five gaps of 4 fill the height of 440
 * exactly. The line at the bottom has a boxBtn like the rows have, but that one belongs to the
 * popup.
 */
const ranks = (
  <Popup family="battle" width={468}>
    <Group layout={columns({ gap: 8 })}>
      <ToggleButton id="serviceBtn" kind="choice" labelKey="crossarena1" minWidth={190} />
      <ToggleButton id="crosserviceBtn" kind="choice" labelKey="crossarena2" minWidth={190} />
    </Group>
    <Groups id="groupGroup" />
    {heads}
    <RowList
      id="rankList"
      itemRenderer="CrossArenaRankItem"
      gap={4}
      virtual
      width={436}
      height={440}
      scrollerId="rankScroller"
      emptyKey="rank10"
    />
    <Label textKey="crossarena4" style="quiet" size={15} />
    <Group width={436} height={50}>
      <Image id="stageIcon" width={46} height={46} left={0} top={2} />
      <Label id="rankingLab" style="gold" size={18} left={56} verticalCenter={0} maxWidth={170} shrinks />
      <Group right={0} verticalCenter={0} layout={columns({ gap: 6 })}>
        <Button id="boxBtn" kind="pill" labelKey="107" />
        <Button id="lasttimeBtn" kind="pill" labelKey="crossarena3" />
      </Group>
    </Group>
  </Popup>
);

/**
 * Height of the scene, and the measure for the winner who stands in it.
 */
const TOP = 286;

/**
 * The negative top lifts the winner out of the content and into the scene. He reaches from -290 to
 * -24, since his height is 286 - 20 = 266, and so ends above the list, which begins at 6. The
 * sides go 13 beyond the content. The Empty part holds the words for a period without any best.
 */
const top = (
  <Frame
    family="battle"
    height={760}
    titleKey="ladder_top"
    scene={{ view: 'dawn-pagoda-lanterns-champion', height: TOP }}
  >
    <Part is="FirstPlace" id="firstPlace" left={-13} right={-13} top={-TOP - 4} height={TOP - 20} />
    <RowList id="topList" itemRenderer="CrossArenaTopItem" gap={6} top={6} />
    <Empty textKey="ladder_no_top" />
  </Frame>
);

/** There to be tapped, not to be seen. */
const clear = (
  <Skin width={60} height={66}>
    <Rectangle fill fillAlpha={0} />
  </Skin>
);

/**
 * The clear button lies over the head and comes after it, so it gets the tap. The head takes 56 to
 * 110 across and the button 53 to 113, and it is 6 larger above and below, which makes the head
 * easier to hit. If the head moves, the button has to move with it.
 */
const topRow = (
  <Skin width={WIDTH} height={72}>
    <PlaceGround />
    <Label id="rankTxt" style="number" size={26} width={44} textAlign="center" left={6} verticalCenter={0} />
    <Part is="HeadCell" id="headCell" width={54} height={54} left={56} verticalCenter={0} />
    <Button id="headBtn" skinName={clear} left={53} top={3} />
    <Group left={124} verticalCenter={0} layout={rows({ gap: 2 })}>
      <Group layout={columns({ gap: 8, align: 'middle' })}>
        <Label id="nameTxt" style="text" size={19} bold maxLines={1} shrinks maxWidth={170} />
        <Label id="vipGrade" style="gold" size={15} />
      </Group>
      <Group layout={columns({ gap: 14 })}>
        <Label id="gradeTxt" style="quiet" size={16} />
        <Label id="capTxt" style="quiet" size={16} />
      </Group>
    </Group>
    <Part is="AppellIcon" id="appellIcon" right={12} verticalCenter={0} />
  </Skin>
);

/**
 * Both labels are centred on the same spot and would cover each other if shown together. The first
 * brings its text along, while the second is empty until code fills it.
 */
const ring = (
  <Skin width={320} height={34}>
    <Label id="waitLab" textKey="ladder_wait" style="heading" size={20} {...DARK} horizontalCenter={0} />
    <Label id="buffLab" style="gold" size={20} {...DARK} horizontalCenter={0} />
  </Skin>
);

/**
 * The keys are the names by which itemRenderer and is refer to a skin, so a new name has to be
 * changed in both places. Both logs share one line skin, and a change to it shows in both. The
 * popups around them are built apart, since the ids of their lists differ.
 */
export const skins: Record<string, SkinData> = {
  ArenaView: arena,
  ArenaRivalItem: rival,
  ArenaPrizesFrame: prizes,
  ArenaRankItem: band,
  ArenaPlacesFrame: places,
  ArenaCrossView: cross,
  CrossArenaHomeView: home,
  CrossArenaFinalsView: finals,
  CrossArenaFinalsItem: pair,
  CrossArenaFinalsPlayer: finalist,
  CrossArenaFinalsReward: finalsPrizes,
  CrossArenaRewardItem: finalsPrize,
  CrossArenaHistoryFrame: log('logList', 'CrossArenaHistoryItem'),
  CrossArenaRecordFrame: log('recordList', 'CrossArenaRecordItem'),
  CrossArenaHistoryItem: line,
  CrossArenaRecordItem: line,
  CrossArenaRankFrame: ranks,
  CrossArenaRankItem: rank,
  CrossArenaTopFrame: top,
  CrossArenaTopItem: topRow,
  RingBar: ring,
};
