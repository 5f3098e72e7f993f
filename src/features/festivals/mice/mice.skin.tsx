/*
 * Lays out the pages, the rows and the frame of the festival as data. An id is the name under
 * which a view class reaches the part, so ids here and declared fields there have to agree. Lists
 * name their renderers as strings, and the festival's own renderers are again keys of `skins`.
 * Later siblings are drawn over earlier ones, which the doors, the sack and the cards rely on.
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
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, color, Frame, redPaper as paper, RedDot, RowList, RowOfGoods } from '#widgets/look/index';

/**
 * Shared by pages and rows. The offers take half of it as a number of their own, and the band on
 * the sack has it written into its path, so both have to follow a change.
 */
const WIDTH = 444;

/** Round doors in a skirting board, one for each day. */
const days = (
  <Skin>
    <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" />
    <Group left={0} right={0} top={30} height={86}>
      <Rectangle fill radius={10} color={0x7a5234} colorTo={0x4c2f1e} lineColor={0xb98a52} />
      <Rectangle left={0} right={0} bottom={0} height={9} radius={4} color={0x3a2416} />
      <List
        id="dayList"
        itemRenderer="LoginDayItem"
        horizontalCenter={0}
        bottom={9}
        layout={columns({ gap: 4 })}
        requireSelection
      />
    </Group>
    <RowList id="itemList" itemRenderer="LoginFunnyItem" gap={10} top={130} />
  </Skin>
);

/**
 * The arch spans x 8 to 72 and ends at y 65, so it is centred in the 80 wide skin and stands on
 * its lower edge.
 */
const DOOR = 'M8 65 V34 Q8 8 40 8 Q72 8 72 34 V65 Z';

/**
 * One outline serves as the dark doorway, as the light when selected and as the shade on top. The
 * shade ignores touches so that they reach the door beneath, and the red dot comes last to stay
 * bright above it.
 */
const day = (
  <Skin width={80} height={65}>
    <Path d={DOOR} color={0x1a100c} lineColor={0xd9a441} lineWidth={2} />
    <Path d={DOOR} color={0xffc766} fillAlpha={0.75} lineColor={0xfff1b8} lineWidth={3} showIn="selected" />
    <Label
      id="dayLab"
      style="gold"
      size={26}
      horizontalCenter={0}
      top={22}
      states={{ selected: { textColor: 0x4a2a10 } }}
    />
    <Path id="maskImg" d={DOOR} color={0x20140e} fillAlpha={0.62} touchEnabled={false} />
    <RedDot id="redImg" right={4} top={2} />
  </Skin>
);

/**
 * The button and both marks share the right side, so the renderer has to show one of them at a
 * time.
 */
const reward = (
  <Skin width={WIDTH} height={112}>
    <Card fill padding={[0, 0]}>
      <Label id="titleLab" style="heading" size={18} left={16} top={10} />
      <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" left={16} top={38} />
      <Button id="getBtn" kind="smallPrimary" labelKey="104" right={14} verticalCenter={0} width={112} />
      <Label id="getImg" textKey="activity_claimed" style="quiet" right={34} verticalCenter={0} />
      <Label id="overImg" textKey="mice_over" style="quiet" right={50} verticalCenter={0} />
    </Card>
  </Skin>
);

/**
 * `contentGroup` is empty here and is filled by the view. The scroller leaves 30 above for the
 * description and 30 below for the time.
 */
const exchange = (
  <Skin>
    <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" />
    <Scroller left={0} right={0} top={30} bottom={30} horizontal="off">
      <Group id="contentGroup" width={WIDTH} />
    </Scroller>
    <Label id="timeLab" style="gold" horizontalCenter={0} bottom={0} />
  </Skin>
);

/**
 * Two offers of 222 fill the width of 444 exactly, with no gap between them. The claimed mark lies
 * where the button is, so the two take turns.
 */
const offer = (
  <Skin width={222} height={136}>
    <Part is="GoodsItemView" id="item" width={62} height={62} left={18} top={10} />
    <Label id="nameLab" style="text" size={16} left={90} top={10} maxWidth={126} maxLines={1} shrinks />
    <Label id="limitLab" style="quiet" size={14} left={90} top={32} />
    <Part is="CostLine" id="costLine" left={90} top={52} />
    <Button
      id="buyBtn"
      kind="smallPrimary"
      labelKey="mice_exchange"
      left={56}
      top={92}
      width={112}
      height={36}
    />
    <Label id="getImg" textKey="activity_claimed" style="quiet" left={76} top={100} />
  </Skin>
);

const granary = (
  <Skin>
    <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" />
    <RowList id="itemList" itemRenderer="MouseBlessItem" gap={10} top={30} />
  </Skin>
);

/** A sack of grain, with a paper label. */
const sack = (
  <Skin width={WIDTH} height={116}>
    <Rectangle fill radius={14} color={0xf3e2bd} colorTo={0xd6b57c} lineColor={0x8a5a2c} lineWidth={2} />
    <Path d="M0 14 Q0 0 14 0 H430 Q444 0 444 14 V22 Q222 40 0 22 Z" color={0xb98a52} fillAlpha={0.45} />
    <Label id="descLab" size={18} textColor={0x4a2a10} left={18} top={10} bold />
    <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" left={18} top={42} />
    <Button id="getBtn" kind="small" right={14} top={50} width={112} />
    <Label id="getImg" textKey="activity_claimed" textColor={0x6b4a3a} size={17} right={28} top={62} />
  </Skin>
);

/**
 * Six cards of 64 with gaps of 8 take 424 of the 444, and twelve cards make two rows, 208 high.
 * Starting at 10, they end at 218 of 258, which leaves 40 for the points. The board ends at 306,
 * and the tasks begin 10 below it.
 */
const cards = (
  <Skin>
    <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" />
    <Group left={0} right={0} top={48} height={258}>
      <Rectangle fill radius={14} color={0x1f5a48} colorTo={0x123a30} lineColor={0xb98a52} lineWidth={2} />
      <List
        id="cardList"
        itemRenderer="TurnBrandCard"
        horizontalCenter={0}
        top={10}
        layout={tiles({ columns: 6, gap: 8 })}
      />
      <Label id="pointsLab" style="gold" horizontalCenter={0} bottom={9} />
    </Group>
    <RowList id="taskList" itemRenderer="TurnBrandItem" gap={6} top={316} />
  </Skin>
);

/**
 * The back covers the goods until the renderer hides it, and lets touches through to the card. The
 * dot overhangs the corner by 3, within the gap of 8 between cards.
 */
const card = (
  <Skin width={64} height={100}>
    <Rectangle fill radius={8} color={0xfff1d6} colorTo={0xe8cf9c} lineColor={0xb98a52} />
    <Part is="GoodsItemView" id="item" width={52} height={52} horizontalCenter={0} verticalCenter={0} />
    <Group id="backGroup" fill touchEnabled={false}>
      <Rectangle
        fill
        radius={8}
        color={paper.light}
        colorTo={paper.to}
        lineColor={paper.line}
        lineWidth={2}
      />
      <Image
        source="icons/sign/seated-mouse.png"
        width={40}
        height={40}
        horizontalCenter={0}
        verticalCenter={0}
      />
    </Group>
    <RedDot id="redImg" right={-3} top={-3} />
  </Skin>
);

/**
 * The title may reach x 304 before it shrinks, and the button begins at 328, so the two do not
 * meet.
 */
const task = (
  <Skin width={WIDTH} height={66}>
    <Rectangle fill radius={10} color={color.card} lineColor={color.cardLine} />
    <Label id="titleLab" style="text" left={14} top={9} maxWidth={290} maxLines={1} shrinks />
    <ProgressBar id="proBar" kind="thin" left={14} top={42} width={130} />
    <Label id="proLab" style="quiet" left={152} top={36} />
    <Label id="rewardLab" style="gold" size={16} left={216} top={36} />
    <Button id="actionBtn" kind="small" right={12} verticalCenter={0} width={104} />
    <Label id="compImg" textKey="activity_claimed" style="quiet" right={26} verticalCenter={0} />
  </Skin>
);

/**
 * The keys are the names of view and renderer classes, so renaming a class means renaming its key.
 */
export const skins: Record<string, SkinData> = {
  HoildayExchangeView: exchange,
  HoildayExchangeItem: offer,
  LoginFunnyView: days,
  LoginDayItem: day,
  LoginFunnyItem: reward,
  MouseBlessView: granary,
  MouseBlessItem: sack,
  TurnBrandFrame: (
    <Frame family="festival" scene={{ view: 'mist-house-lantern-cards', height: 130 }} height={790} tabs />
  ),
  TurnBrandView: cards,
  TurnBrandCard: card,
  TurnBrandItem: task,
};
