/*
 * Describes the look of the hall's frames, pages, list cells and rows as data, found by name in
 * the skins record at the end. Most pages are built on Ladder, which puts a claim button and a
 * note under a list with the id stepList; the weekly card and the day lists use rows with a button
 * in each instead. Ids such as getBtn, stepList, timeTxt and item are the link to the view code
 * and must be kept when the layout changes. The positions are worked out for a page 444 wide.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartChildren,
  type PartData,
  type PartProps,
  Rectangle,
  Skin,
  type SkinData,
  spots,
  tiles,
} from '#engine/skin/parts';
import {
  Card,
  Frame,
  familyColor,
  GoodsGround,
  MainAction,
  Popup,
  RedDot,
  RowList,
  Veil,
} from '#widgets/look/index';

/**
 * The inner width of a page. The spots and tiles below are fitted to it by hand and do not read
 * it, so another width means new numbers there.
 */
const WIDTH = 444;

const frame = (
  <Frame
    family="festival"
    scene={{ view: 'pavilion-lantern-hall', relic: 'lanterns' }}
    titleKey="hall_title"
    height={752}
    tabs
  />
);

/** The steps, and under them what can be done now. */
const Ladder = ({
  labelKey = '104',
  children,
}: {
  /**
   * The stones page passes a label of its own; the other pages keep the default.
   */
  labelKey?: PartProps<'Button'>['labelKey'];
  children: PartChildren;
}): SkinData => (
  <Skin>
    {children}
    <MainAction id="getBtn" labelKey={labelKey} />
    <Part is="TimeLabel" id="noteLab" textKey="hall_tomorrow" style="gold" horizontalCenter={0} bottom={20} />
  </Skin>
);

/**
 * Shared by the step skin and centres, so corners written for spots stay true when the cell
 * changes. The corner 113, 0 becomes the centre 165, 61, because x gains 52 and y gains 61.
 */
const CELL = { width: 104, height: 122 };

/** Places of cells by their corners. */
const centres = (...corners: number[]) =>
  corners.map((value, index) => value + (index % 2 ? CELL.height : CELL.width) / 2);

/**
 * Seven places for seven days, four above three. The upper row ends at 339 + 104 = 443; the lower
 * one runs from 57 to 387, which leaves 57 free on both sides.
 */
const login = (
  <Ladder>
    <Label textKey="hall_login_note" style="quiet" horizontalCenter={0} top={20} />
    <List
      id="stepList"
      itemRenderer="StepCell"
      top={72}
      layout={spots(centres(0, 0, 113, 0, 226, 0, 339, 0, 57, 158, 170, 158, 283, 158))}
    />
  </Ladder>
);

/** Six days in the order of reading, and below them the last one. */
const landing = (
  <Ladder>
    <List
      id="stepList"
      itemRenderer="StepCell"
      layout={spots(centres(57, 0, 170, 0, 283, 0, 57, 134, 170, 134, 283, 134, 170, 268))}
    />
  </Ladder>
);

/**
 * The spots are centres already and do not pass through centres, which counts with the smaller
 * CELL. A large cell is 141 wide, so 71, 222 and 373 leave gaps of 10 and end at 443.5. Five
 * places match the five times of the online ladder.
 */
const online = (
  <Ladder>
    <Label textKey="hall_online_note" style="quiet" horizontalCenter={0} top={20} />
    <List
      id="stepList"
      itemRenderer="LargeStepCell"
      top={56}
      layout={spots([71, 80, 222, 80, 373, 80, 146, 250, 297, 250])}
    />
  </Ladder>
);

/**
 * Six cells of 69 with five gaps of 6 make exactly 444. The 28 days take five rows, 5 * 76 + 4 * 4
 * = 396 high.
 */
const signs = (
  <Ladder>
    <List id="stepList" itemRenderer="SignCell" layout={tiles({ columns: 6, gap: 6, rowGap: 4 })} />
  </Ladder>
);

/**
 * The buttons follow the order of PLANS: days, levels, feats. Four cells of 104 with gaps of 9
 * make 443. buyBtn takes up the foot of the page from 4 to 58, where Ladder also puts noteLab, so
 * the two must not be visible together.
 */
const bank = (
  <Ladder>
    <Group horizontalCenter={0} layout={columns({ gap: 12 })}>
      <Button id="planBtn0" labelKey="hall_plan_days" kind="small" width={136} />
      <Button id="planBtn1" labelKey="hall_plan_levels" kind="small" width={136} />
      <Button id="planBtn2" labelKey="hall_plan_feats" kind="small" width={136} />
    </Group>
    <List id="stepList" itemRenderer="StepCell" top={56} layout={tiles({ columns: 4, gap: 9 })} />
    <Label id="termsLab" style="quiet" horizontalCenter={0} bottom={66} />
    <Button id="buyBtn" kind="gold" width={300} height={54} horizontalCenter={0} bottom={4} />
  </Ladder>
);

/** What every cell of a way says: it waits, or it is taken. */
const Marks = (): PartData => (
  <Group fill touchEnabled={false} touchChildren={false}>
    <Rectangle id="lightImg" fill radius={10} lineColor={familyColor.accent} lineWidth={3} />
    <Veil id="getImg" sign="goods_json.cell_worn_png" size={32} radius={10} />
    <RedDot id="iconDisplay" />
  </Group>
);

/**
 * Marks comes last so that it is drawn over the goods, and it takes no touches, so a tap still
 * reaches the item below it.
 */
const step = (
  <Skin {...CELL}>
    <GoodsGround quality={5} radius={10} />
    <Label id="timeTxt" style="text" size={17} horizontalCenter={0} top={8} maxLines={1} maxWidth={96} />
    <Part is="GoodsItemRenderer" id="item" horizontalCenter={0} top={36} />
    <Marks />
  </Skin>
);

/** Three side by side fill the page. */
const largeStep = (
  <Skin width={141} height={160}>
    <GoodsGround quality={5} radius={12} />
    <Label id="timeTxt" style="text" size={20} horizontalCenter={0} top={10} maxLines={1} maxWidth={130} />
    <Part is="GoodsItemRenderer" id="item" x={27} top={48} scaleX={1.4} scaleY={1.4} />
    <Marks />
  </Skin>
);

/**
 * Three of these side by side with gaps of 10 make 443, one for each of the three boss counts in
 * the wealth ladder.
 */
const STONE = { width: 141, height: 262 };

const stones = (
  <Ladder labelKey="hall_stone_break">
    <Label textKey="hall_stone_note" style="quiet" horizontalCenter={0} top={14} />
    <List id="stepList" itemRenderer="StoneCell" top={52} layout={columns({ gap: 10 })} />
  </Ladder>
);

const stone = (
  <Skin {...STONE}>
    <GoodsGround quality={4} radius={12} />
    <Label id="timeTxt" style="text" size={18} horizontalCenter={0} top={12} maxLines={1} maxWidth={130} />
    <Image id="stoneImg" width={116} height={116} horizontalCenter={0} top={46} touchEnabled={false} />
    <Part is="GoodsItemRenderer" id="item" horizontalCenter={0} bottom={18} />
    <Marks />
  </Skin>
);

/**
 * Small enough for six in a row; the item is scaled down to 0.89 to fit, and the label has only
 * the 20 units above it.
 */
const sign = (
  <Skin width={69} height={76}>
    <Card fill />
    <Label id="timeTxt" style="quiet" size={15} horizontalCenter={0} top={1} />
    <Part is="GoodsItemRenderer" id="item" x={7} top={20} scaleX={0.89} scaleY={0.89} />
    <Marks />
  </Skin>
);

/**
 * Stands without Ladder because each day has its own receiveBtn. The bottom of 70 keeps the rows
 * clear of buyBtn, which reaches up to 4 + 54 = 58.
 */
const weekCard = (
  <Skin>
    <Label id="descLab" style="text" horizontalCenter={0} top={2} width={WIDTH} textAlign="center" />
    <RowList
      id="week_packsList"
      scrollerId="week_packsScroller"
      itemRenderer="RewardHallWeeklyCardItem"
      gap={8}
      top={32}
      bottom={70}
    />
    <Button
      id="buyBtn"
      labelKey="hall_buy_card"
      kind="gold"
      width={300}
      height={54}
      horizontalCenter={0}
      bottom={4}
    />
  </Skin>
);

/** A day of seven: what it brings, and its button or a word. */
const dayRow = (title: string, note?: PartData): SkinData => (
  <Skin width={WIDTH} height={86}>
    <Card fill padding={[14, 7]}>
      <Label id={title} style="heading" verticalCenter={0} width={64} />
      <List
        id="goodsList"
        itemRenderer="GoodsItemRenderer"
        left={66}
        verticalCenter={0}
        layout={columns({ gap: 8 })}
      />
      <Button id="receiveBtn" kind="smallPrimary" width={104} right={0} verticalCenter={0} />
      <Label id="receiveImg" textKey="gift_taken" style="gold" right={0} verticalCenter={0} />
      {note}
    </Card>
  </Skin>
);

/**
 * The note and receiveBtn share the right edge of the row, and the note comes later, so it lies on
 * top.
 */
const weekDay = dayRow(
  'titleLab',
  <Label
    id="descLab"
    style="quiet"
    right={0}
    verticalCenter={0}
    width={170}
    textAlign="right"
    // Its empty box lies over the claim of a day that has come.
    touchEnabled={false}
  />,
);

/**
 * The same row without a note, used both by the reduced log-in page and by the popup for days in a
 * row.
 */
const landDay = dayRow('dayDesc');

const reducedLogin = (
  <Skin>
    <RowList id="itemGroup" itemRenderer="RewardHallLoginQevItem" gap={8} />
  </Skin>
);

/**
 * The height of 462 shows exactly five rows, 5 * 86 + 4 * 8; the other two of the seven days are
 * reached by scrolling.
 */
const continueLand = (
  <Popup family="festival" titleKey="hall_row_title" width={472}>
    <Label id="dayLabel" style="gold" />
    <RowList id="itemGroup" itemRenderer="ContinueLandItem" gap={8} width={WIDTH} height={462} />
  </Popup>
);

/**
 * The keys are the names that frames, tabs and itemRenderer use. Pages of both halls point to the
 * same skin, so an edit for one hall changes the other as well.
 */
export const skins: Record<string, SkinData> = {
  RewardHallFrame: frame,
  RewardHallQevFrame: frame,
  RewardHallQevLoginView: reducedLogin,
  RewardHallLoginQevItem: landDay,
  LandingSevenQevView: landing,
  OnlinePacksQevView: online,
  RewardHallCheckInQevView: signs,
  RewardHallLoginView: login,
  OnlinePacksView: online,
  RewardHallBankView: bank,
  RewardHallCheckInView: signs,
  LandingSevenView: landing,
  RewardHallWeeklyCardView: weekCard,
  RewardHallWeeklyCardItem: weekDay,
  ContinueLandFrame: continueLand,
  ContinueLandItem: landDay,
  StepCell: step,
  LargeStepCell: largeStep,
  StoneCell: stone,
  WealthStoneView: stones,
  SignCell: sign,
};
