/*
 * Lays out the frame of the feast of lights, the views behind its tabs, and the rows and marks
 * inside them. The skins are plain descriptions: they hold positions and ids, while the classes of
 * the same names fill and switch the parts by those ids. An id is therefore a contract with its
 * class, and renaming one here breaks the lookup there. Lists name their item by a string, which
 * must be a key of the table at the end. The lamp shop borrows its layout from the snow man.
 */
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
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, color, Frame, RedDot, RowList, Wheel } from '#widgets/look/index';
import { groupBag, together } from './snowman.skin.tsx';

/**
 * The width of a row. The text over the wax list uses it too, so that it is centred over the rows.
 */
const WIDTH = 444;

/**
 * Only the shell with its scene and tabs; what changes from tab to tab lives in the views below.
 */
const frame = (
  <Frame
    family="festival"
    scene={{
      view: 'dusk-gate-lantern-lights',
      hours: ['dusk', 'mist', 'aurora', 'rain'],
      height: 150,
      relic: 'candles',
    }}
    height={760}
    tabs
  />
);

/**
 * A candle is 134 high and stands 16 above the lower edge, which leaves 8 over its flame. The
 * labels below start at 168 and the task list at 202, both counted from the top, so a higher group
 * means moving them by hand.
 */
const CANDLES = { top: 0, height: 158 };

/**
 * The shelf reaches from 12 to 22 above the lower edge and the candles start at 16, so they stand
 * on it instead of floating. Five candles with their gaps take 5 × 72 + 4 × 12 = 408, which still
 * fits the 444 of a row; a sixth would need 492.
 */
const tasks = (
  <Skin>
    <Group left={0} right={0} {...CANDLES}>
      <Rectangle fill radius={14} color={0x4a2233} colorTo={0x1f1226} lineColor={0xd9a441} lineWidth={2} />
      <Rectangle
        left={14}
        right={14}
        bottom={12}
        height={10}
        radius={5}
        color={0x8a5a3c}
        colorTo={0x4f2f20}
      />
      <List
        id="bagList"
        itemRenderer="HolidayVoItem"
        horizontalCenter={0}
        bottom={16}
        layout={columns({ gap: 12 })}
      />
    </Group>
    <Label id="pointsLab" style="gold" size={20} left={4} top={168} />
    <Label id="descLab" style="quiet" width={300} textAlign="right" right={4} top={172} />
    <RowList id="taskList" itemRenderer="HolidayItem" gap={0} top={202} />
  </Skin>
);

/** A present on a candle, as high as its points. */
const candle = (
  <Skin width={72} height={134}>
    <Group id="flameImg" horizontalCenter={0} top={0} width={28} height={30} touchEnabled={false}>
      <Rectangle x={-8} y={-6} width={44} height={44} radius={22} color={0xffc24a} fillAlpha={0.3} />
      <Path
        d="M14 0 Q26 14 21 23 Q14 31 7 23 Q2 14 14 0 Z"
        color={0xffb02e}
        lineColor={0xfff1b8}
        lineWidth={2}
      />
    </Group>
    <Rectangle
      left={8}
      right={8}
      top={30}
      bottom={0}
      radius={8}
      color={0xfff3dc}
      colorTo={0xd9b48a}
      lineColor={0x8a5a3c}
      lineWidth={2}
    />
    <Part is="GoodsItemView" id="costIcon" width={52} height={52} horizontalCenter={0} top={40} />
    <Group horizontalCenter={0} bottom={8} width={44} height={24} touchEnabled={false}>
      <Rectangle fill radius={12} color={0x2b1a22} fillAlpha={0.85} />
      <Label id="expLab" style="count" size={18} horizontalCenter={0} verticalCenter={0} />
    </Group>
    <Image
      id="getImg"
      source="goods_json.cell_worn_png"
      width={26}
      height={26}
      right={2}
      top={72}
      touchEnabled={false}
    />
    <RedDot id="redImg" right={0} top={30} />
    <Button id="clickImg" kind="bare" fill />
  </Skin>
);

/**
 * The ground ends 8 above the lower edge of the row. That strip is the space between two rows,
 * which is why the list itself has a gap of 0. `actionBtn` and `getImg` share the right corner, so
 * only one of them can be shown at a time. The title ends at 266 and the reward at 444 - 140 =
 * 304, which leaves the reward 38 before the two touch.
 */
const task = (
  <Skin width={WIDTH} height={78}>
    <Image id="groundImg" left={0} right={0} top={0} bottom={8} />
    <Image source="relic/candle-flame.png" width={46} height={46} left={10} top={11} />
    <Label id="titleLab" style="text" left={66} top={10} width={200} maxLines={1} shrinks />
    <Label id="rewardLab" style="gold" size={20} right={140} top={22} />
    <ProgressBar id="proBar" kind="thin" left={66} top={42} width={150} />
    <Label id="proLab" style="quiet" left={224} top={36} />
    <List id="goodsList" itemRenderer="GoodsItemRenderer" />
    <Button id="actionBtn" kind="small" right={12} top={16} width={112} />
    <Label id="getImg" textKey="activity_claimed" style="quiet" right={24} top={24} />
  </Skin>
);

/** Of what was recharged, with room for the last mark at its end. */
const BAR = 400;

/**
 * Three bands stacked from below: buttons up to 62, the bar from 76 to 148, the wheel from 150.
 * Changing one height means shifting those above it. `markerGroup` has the same left edge and
 * width as `chargePro`, so the same x means the same amount in both. The bar ends at 410 of 444,
 * and half a mark is 25 wide, so one at the very end still fits. The pin of a mark covers 14 to 32
 * in the group and crosses the bar, which begins at 18.
 */
const turntable = (
  <Skin>
    <Group left={0} right={0} top={0} bottom={150}>
      <Wheel size={318} sectors={8} colours={[0x35245c, 0xf6b04a]} great="0" horizontalCenter={0} top={0} />
    </Group>
    <Group left={0} right={0} bottom={76} height={72}>
      <Group
        left={0}
        right={0}
        top={0}
        height={26}
        layout={columns({ gap: 6, align: 'middle', justify: 'center' })}
      >
        <Label id="descLab2" style="quiet" />
        <Part is="GoodsItemView" id="costIcon" width={26} height={26} />
        <Label id="descLab3" style="gold" size={17} />
      </Group>
      <ProgressBar id="chargePro" kind="thin" left={10} width={BAR} top={44} />
      <Group id="markerGroup" left={10} width={BAR} top={26} height={46} />
    </Group>
    <Group left={0} right={0} bottom={0} height={62}>
      <Button
        id="outputBtn"
        kind="plain"
        labelKey="holidayFunny20"
        left={0}
        top={4}
        width={140}
        height={48}
      />
      <Label id="countLable" style="count" size={18} left={150} width={90} textAlign="center" top={18} />
      <Button id="doBtn" kind="main" labelKey="holiday_turn" left={246} right={0} top={0} />
    </Group>
  </Skin>
);

/** The points over the bar, what they take below it. */
const mark = (
  <Skin width={50} height={46}>
    <Label id="descLab1" style="gold" size={14} horizontalCenter={0} top={0} />
    <Rectangle
      width={10}
      height={18}
      radius={5}
      horizontalCenter={0}
      top={14}
      color={0xf6d583}
      lineColor={color.edge}
    />
    <Label id="descLab2" style="count" size={13} horizontalCenter={0} bottom={-2} />
  </Skin>
);

/**
 * The list starts at 34, so the text above it has to stay short. In each row the amounts are
 * centred below their icons: 0 + 94 / 2 and 16 + 62 / 2 both give 47, and 184 + 118 / 2 and 212 +
 * 62 / 2 both give 243. An icon that moves takes its label along only if both numbers change.
 */
const wax = (
  <Skin>
    <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" />
    <RowList id="bagList" itemRenderer="PhysicalRecycleItem" gap={10} top={34} />
  </Skin>
);

/** From the left into the pot, and out at the right. */
const exchange = (
  <Skin width={WIDTH} height={112}>
    <Card fill padding={[0, 0]}>
      <Part is="GoodsItemView" id="goodsIcon" width={62} height={62} left={16} top={12} />
      <Label id="countLab" style="count" left={0} width={94} textAlign="center" top={80} />
      <Image source="relic/cauldron.png" width={70} height={70} left={112} top={16} />
      <Part is="GoodsItemView" id="moneyIcon" width={62} height={62} left={212} top={12} />
      <Label
        id="moneyLab"
        style="quiet"
        size={15}
        left={184}
        width={118}
        textAlign="center"
        top={80}
        maxLines={1}
      />
      <Button id="recycleBtn" kind="small" labelKey="holidayFunny18" right={14} top={22} width={118} />
      <Label id="leftLab" style="quiet" right={14} width={118} textAlign="center" top={70} />
    </Card>
  </Skin>
);

/**
 * The keys are the names of views and items, odd capitals included. `together` is given the name
 * of the item for its list, and that item needs its own entry, as it has here with `groupBag`.
 */
export const skins: Record<string, SkinData> = {
  HolidayFrame: frame,
  HolidayTaskView: tasks,
  HolidayVoItem: candle,
  HolidayItem: task,
  HolidayGroupBuyView: together('HolidayGroupBuyItem'),
  HolidayGroupBuyItem: groupBag,
  HoliDayTurntableView: turntable,
  HoliDayTurntableReward: mark,
  PhysicalRecycleView: wax,
  PhysicalRecycleItem: exchange,
};
