/*
 * Describes how the screens, popups and rows of the goals look, and hands them out under the names
 * of their classes. The id of a part is the name by which the class declares it: GoalTreasuryItem
 * reaches buyBtn and limitLab that way. Rows are tied to their lists by name too, through
 * itemRenderer. These are plain strings, so renaming a field or class means changing it here as
 * well.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import {
  Card,
  color,
  Frame,
  familyColor,
  MainAction,
  PlaceGround,
  PlaceMark,
  Popup,
  Road,
  RowList,
  RowOfGoods,
} from '#widgets/look/index';

/**
 * Shared by the rows and the popups around them: a popup of 472 leaves 28 beside it.
 */
const WIDTH = 444;

const frame = (
  <Frame
    family="realm"
    scene={{ view: 'pagoda-goals', hours: ['noon', 'dusk', 'dawn', 'aurora'], height: 226 }}
    titleKey="goals_title_bar"
    height={802}
    tabs="row"
  />
);

/** The seven days, on the land of the road. */
const DAYS = [80, 504, 222, 496, 366, 508, 404, 350, 264, 324, 98, 350, 168, 174];

/**
 * The stops are a flat list, two numbers for each day: 80 and 504 belong to the first, 222 and 496
 * to the second. An eighth day would need another pair.
 */
const days = (
  <Skin>
    <Road
      id="dayList"
      itemRenderer="GoalDayItem"
      family="realm"
      view="pagoda-pine-goals"
      top={-14}
      height={480}
      stops={DAYS}
    />
    <MainAction id="goalBtn" labelKey="goals_open">
      <Button id="rankBtn" kind="plain" labelKey="goal7" />
    </MainAction>
  </Skin>
);

/**
 * Within the title card 444 - 2 * 12 = 420 are left, and appellLab fills them exactly with 166 +
 * 254. A longer title has to wrap into its two lines.
 */
const competition = (
  <Popup width={472}>
    <Group width={WIDTH} layout={rows({ gap: 10, align: 'justify' })}>
      <Label id="descLab" style="text" textAlign="center" />
      <Card id="titleCard" height={74} padding={[12, 8]}>
        <Part is="AppellIcon" id="titleIcon" left={0} verticalCenter={0} />
        <Label textKey="goal19" style="gold" size={19} left={166} top={0} />
        <Label textKey="goal18" style="quiet" right={0} top={2} />
        <Label id="appellLab" style="text" size={16} left={166} top={26} width={254} maxLines={2} />
      </Card>
      <Label textKey="goal5" style="heading" size={20} />
      <List id="awardList" itemRenderer="GoalAwardItem" layout={rows()} />
      <Group height={40}>
        <Label id="myRankLab" style="gold" left={4} verticalCenter={0} />
        <Label id="myValueLab" style="text" left={170} verticalCenter={0} />
        <Button id="rankBtn" kind="small" labelKey="goal7" right={0} verticalCenter={0} />
      </Group>
      <List id="rankList" itemRenderer="GoalCompetitionItem" height={4 * 46} layout={rows({ gap: 6 })} />
    </Group>
    <Group layout={columns({ gap: 10 })}>
      <Button id="jumpBtn" kind="gold" labelKey="goals_vip" />
      <Button id="bagBtn" kind="plain" labelKey="goals_bag" />
      <Button id="upgradeBtn" kind="primary" labelKey="goal1" />
    </Group>
  </Popup>
);

/**
 * getBtn, goBtn and getImg lie in the same corner, so the class must show only one of them at a
 * time. The title ends at 290 of 420, which leaves 130 for the progress on its right.
 */
const award = (
  <Skin width={WIDTH} height={108}>
    <Card fill padding={[12, 9]}>
      <Label id="titleLab" style="text" left={0} top={0} width={290} maxLines={1} shrinks />
      <Label id="proLab" style="text" right={0} top={0} />
      <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" left={0} top={27} gap={8} />
      <Button id="getBtn" kind="smallPrimary" labelKey="104" right={0} bottom={13} />
      <Button id="goBtn" kind="small" labelKey="goal1" right={0} bottom={13} />
      <Group id="getImg" right={0} bottom={18} height={28}>
        <Image source="goods_json.cell_worn_png" width={24} height={24} verticalCenter={0} />
        <Label textKey="activity_claimed" style="quiet" left={30} verticalCenter={0} />
      </Group>
    </Card>
  </Skin>
);

/**
 * The name starts at 60 to stay clear of the mark, which is 34 wide.
 */
const place = (
  <Skin width={WIDTH} height={42}>
    <PlaceGround />
    <PlaceMark size={34} textSize={22} />
    <Label id="nameLab" style="text" left={60} verticalCenter={0} />
    <Label id="valueLab" style="text" textColor={familyColor.accent} right={14} verticalCenter={0} />
  </Skin>
);

/**
 * A virtual list builds rows only for what can be seen, so it needs a height of its own. With 42
 * for a row and 6 between them, 560 shows between eleven and twelve.
 */
const ranking = (
  <Popup width={472}>
    <RowList id="rankList" itemRenderer="GoalRankItemRenderer" gap={6} virtual width={WIDTH} height={560} />
  </Popup>
);

const way = (
  <Popup titleKey="goal1" width={380}>
    <Image id="goalImg" width={160} height={160} />
    <Group layout={columns({ gap: 12 })}>
      <Button id="packsBtn" kind="gold" labelKey="goals_packs" />
      <Button id="goBtn" kind="primary" labelKey="103" />
    </Group>
  </Popup>
);

/**
 * The list starts at 28 to leave the line above it to the remaining time.
 */
const treasury = (
  <Skin>
    <Label id="timeLab" style="quiet" horizontalCenter={0} top={0} />
    <RowList id="itemList" itemRenderer="GoalTreasuryItem" gap={8} virtual top={28} />
  </Skin>
);

/**
 * The padding leaves 80 - 2 * 8 = 64 in height, just enough for the item of 62, and the texts
 * begin 12 to the right of it. The colour of priceLab holds only until GoalTreasuryItem sets its
 * own, by whether the price can be paid.
 */
const ware = (
  <Skin width={WIDTH} height={80}>
    <Card fill padding={[10, 8]}>
      <Part is="GoodsItemView" id="item" width={62} height={62} left={0} verticalCenter={0} />
      <Label id="nameLab" style="text" bold left={74} top={2} width={220} maxLines={1} shrinks />
      <Group left={74} top={26} height={24} layout={columns({ gap: 5, align: 'middle' })}>
        <Label textKey="shop36" style="quiet" />
        <Part is="ImageIcon" id="moneyIcon" width={22} height={22} />
        <Label id="priceLab" style="text" textColor={color.title} />
      </Group>
      <Label id="limitLab" style="text" size={15} left={74} top={47} />
      <Button id="buyBtn" kind="gold" labelKey="exchange4" right={0} verticalCenter={0} />
    </Card>
  </Skin>
);

/**
 * Each key must be the exact name of the class that wears the skin. For rows it is also the name
 * given as itemRenderer above.
 */
export const skins: Record<string, SkinData> = {
  GoalFrame: frame,
  GoalView: days,
  GoalCompetitionFrame: competition,
  GoalAwardItem: award,
  GoalRankItemRenderer: place,
  GoalRankFrame: ranking,
  GoalPopupFrame: way,
  GoalTreasury: treasury,
  GoalTreasuryItem: ware,
};
