/*
 * Describes the look of the blessings screens as trees of parts and hands them out by class name.
 * The ids in a tree are the names of fields that the classes declare, such as ledgeList or
 * giveBtn, so an id and its field have to be renamed together. Parts that come later in a tree lie
 * over earlier ones, which is why backgrounds stand first. The waterfall, its ledges and the fish
 * are measured with the same LEDGE and POND that FiveFishView uses to place the fish.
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
  Path,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import {
  Card,
  color,
  DottedArea,
  Frame,
  Laurels,
  MainAction,
  PictureButton,
  Popup,
  redPaper as paper,
  RowList,
  RowOfGoods,
} from '#widgets/look/index';
import { LEDGE, POND } from './falls.ts';

/**
 * The waterfall's drawing also holds this width as plain numbers: the pond's path ends at 444 and
 * the fish stands at 222, its half. Those don't follow a change here.
 */
const WIDTH = 444;

const frame = (
  <Frame
    family="festival"
    scene={{ view: 'dusk-gate-lantern-blessings', hours: ['dusk', 'mist'], height: 130, relic: 'lanterns' }}
    height={780}
    tabs
  />
);

/**
 * The left edges in TILT lie 89 or 90 apart, so cards of this width leave 7 or 8 between them
 * before they are turned. The last one ends at 360 + 82 = 442, just inside WIDTH.
 */
const CARD = { width: 82, height: 118 } as const;

/** Red paper with a gold edge, and the thing that stands for the blessing. */
const card = (
  <Skin {...CARD}>
    <Rectangle fill radius={9} color={paper.light} colorTo={paper.to} lineColor={paper.line} lineWidth={2} />
    <Rectangle left={6} right={6} top={6} height={74} radius={7} color={0xfff1d6} colorTo={0xf2cf8e} />
    <Part is="ImageIcon" id="bgImg" width={62} height={62} horizontalCenter={0} top={12} />
    <Label
      id="nameLab"
      style="count"
      size={14}
      textColor={paper.ink}
      horizontalCenter={0}
      top={86}
      maxWidth={74}
      maxLines={1}
      shrinks={true}
    />
    <Rectangle id="maskImg" fill radius={9} color={0x191017} fillAlpha={0.6} />
    <Group id="bottomBg" width={30} height={22} horizontalCenter={0} bottom={-9}>
      <Rectangle fill radius={11} color={0x2b1a22} lineColor={paper.line} />
    </Group>
    <Label id="countLab" style="count" horizontalCenter={0} bottom={-7} />
    <Rectangle
      id="selectImg"
      left={-4}
      right={-4}
      top={-4}
      bottom={-4}
      radius={13}
      lineColor={0xffffff}
      lineWidth={4}
    />
  </Skin>
);

/** Held like a hand of cards. */
const TILT = [
  [2, 14, -7],
  [92, 4, -3],
  [181, 0, 0],
  [270, 4, 3],
  [360, 14, 7],
] as const;

/**
 * The place of an entry in TILT gives the id, card0 to card4, so there must be five. Cards with a
 * negative rotation get 6 more: the first lies at 14 + 6 = 20 and the second at 4 + 6 = 10, while
 * the others keep their y. The helpBtn is 124 wide, and FiveCollectView sets the main button's
 * left to 136 while collecting, so these two numbers belong together. joinBtn and joinedImg can
 * share the bottom of the page because draw doesn't show both at once.
 */
const collect = (
  <Skin>
    {TILT.map(([x, y, rotation], index) => (
      <Part is="FiveBlessCard" id={`card${index}`} x={x} y={y + (rotation < 0 ? 6 : 0)} rotation={rotation} />
    ))}
    <Part is="FiveHelpView" left={0} top={160} />
    <Card left={0} right={0} top={222} height={92} padding={[0, 0]}>
      <Label textKey="blessings_all" style="heading" size={18} left={16} verticalCenter={0} width={80} />
      <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" left={110} verticalCenter={0} />
    </Card>
    <Group left={0} right={0} top={328} height={132}>
      <Rectangle
        fill
        radius={12}
        color={paper.from}
        colorTo={paper.to}
        lineColor={paper.line}
        lineWidth={1.5}
      />
      <PictureButton id="redBagBtn" source="relic/envelope.png" size={88} left={10} verticalCenter={0} />
      <Label
        textKey="blessings_red_bag"
        style="heading"
        size={20}
        left={114}
        top={10}
        textColor={paper.ink}
      />
      <Label id="redBagLab" style="text" size={16} left={114} top={38} width={316} textColor={paper.ink} />
      <Part is="TimeLabel" id="timeLab" style="gold" size={18} right={14} bottom={8} />
    </Group>
    <MainAction id="joinBtn" labelKey="blessings_join">
      <Button id="helpBtn" kind="plain" labelKey="blessings_family" width={124} height={48} />
    </MainAction>
    <Laurels id="joinedImg" textKey="blessings_joined" horizontalCenter={66} bottom={14} />
  </Skin>
);

/**
 * A text without ids, since FiveHelpView has no fields to fill.
 */
const help = (
  <Skin width={WIDTH}>
    <Label textKey="blessings_rules" style="quiet" width={WIDTH} textAlign="center" />
  </Skin>
);

/**
 * Two rows, because at the 82 of CARD three cards with their gaps take 3 * 82 + 2 * 12 = 270 of
 * the 340, while five in one row would take 458. The ids run on from the first row to the second,
 * in the order in which FiveSeekHappiness hands out the ids from cardsOf.
 */
const seek = (
  <Popup titleKey="five_collect13" width={340}>
    <Group layout={columns({ gap: 12 })}>
      <Part is="FiveHelpBlessCard" id="card0" />
      <Part is="FiveHelpBlessCard" id="card1" />
      <Part is="FiveHelpBlessCard" id="card2" />
    </Group>
    <Group layout={columns({ gap: 12 })}>
      <Part is="FiveHelpBlessCard" id="card3" />
      <Part is="FiveHelpBlessCard" id="card4" />
    </Group>
    <Button id="seekBtn" kind="primary" labelKey="five_collect13" />
  </Popup>
);

/**
 * The list is as wide as a row, 392. Four rows of 72 with gaps of 6 take 306 of the 330 in height,
 * and a fifth would need 384, so longer lists don't fit at once.
 */
const wishes = (
  <Popup titleKey="five_collect5">
    <RowList
      id="itemList"
      itemRenderer="FiveCollectHelpItem"
      gap={6}
      width={392}
      height={330}
      emptyKey="blessings_nobody"
    />
    <Button id="seekBtn" kind="primary" labelKey="five_collect6" />
  </Popup>
);

/**
 * Both texts start at 74 and may reach 74 + 190 = 264. The button begins at 392 - 12 - 104 = 276,
 * so even the longest name stays 12 away from it. A wider button needs a smaller maxWidth on both
 * labels.
 */
const wish = (
  <Skin width={392} height={72}>
    <Rectangle fill radius={10} color={color.card} lineColor={color.cardLine} />
    <Part is="HeadCell" id="headCell" width={52} height={52} left={10} verticalCenter={0} />
    <Label id="nameLab" style="text" left={74} top={12} maxWidth={190} maxLines={1} />
    <Label id="descLab" style="gold" size={16} left={74} top={38} maxWidth={190} maxLines={1} shrinks />
    <Button
      id="giveBtn"
      kind="smallPrimary"
      labelKey="five_collect3"
      right={12}
      verticalCenter={0}
      width={104}
    />
  </Skin>
);

/**
 * Shared by the popup and the skin of the button inside it, so that both keep one size. The flap's
 * path is written out for a width of 300, from 2 to 298 with its tip at 150, and doesn't follow a
 * change here.
 */
const BAG = { width: 300, height: 400 } as const;

/**
 * The whole bag is the skin of redBagBtn, so a tap on the paper, the picture or the text counts as
 * a tap on the button. closeBtn comes after it and so lies on top, reaching 7 beyond the right
 * edge and 22 above the top.
 */
const redBag = (
  <Skin {...BAG}>
    <Button
      id="redBagBtn"
      fill
      skinName={
        <Skin {...BAG}>
          <Rectangle
            fill
            radius={20}
            color={paper.from}
            colorTo={paper.to}
            lineColor={paper.line}
            lineWidth={3}
          />
          <Path
            d="M2 20 Q2 2 20 2 H280 Q298 2 298 20 V110 Q150 230 2 110 Z"
            color={paper.light}
            lineColor={paper.line}
            lineWidth={2}
          />
          <Image source="relic/lanterns.png" width={130} height={130} horizontalCenter={0} top={92} />
          <Label
            textKey="blessings_red_bag"
            style="heading"
            size={28}
            textColor={paper.ink}
            horizontalCenter={0}
            top={268}
          />
          <Label textKey="blessings_tap" style="text" textColor={paper.ink} horizontalCenter={0} top={320} />
        </Skin>
      }
    />
    <Button id="closeBtn" kind="close" right={-7} top={-22} />
  </Skin>
);

/** Water comes down between two walls of rock, from ledge to ledge. */
const FALLS = { height: 7 * LEDGE + POND + 14, left: 176, width: 92 } as const;

/**
 * The order goes from back to front: scenery, water, pond and foam, then the edge, the ledges and
 * last the fish, which so passes in front of the ledges. FALLS.height has room for seven ledges,
 * and another number of presents needs another factor there. On ledge 0 of 7 the fish's y is POND
 * + 7 * LEDGE, 14 above the lower end. Its x of 222 is also the middle of the water, 176 + 92 / 2.
 */
const fish = (
  <Skin>
    <Group left={0} right={0} top={0} height={FALLS.height} clipRadius={12} touchEnabled={false}>
      <Image
        source="scene/peach-mist-pine-rocks-falls.jpg"
        width={FALLS.height * 1.82}
        height={FALLS.height}
        x={-206}
        includeInLayout={false}
      />
      <Path
        d={`M${FALLS.left - 8} 0 H${FALLS.left + FALLS.width + 8} Q${FALLS.left + FALLS.width - 6} 200 ${FALLS.left + FALLS.width + 14} ${FALLS.height} H${FALLS.left - 14} Q${FALLS.left + 6} 200 ${FALLS.left - 8} 0 Z`}
        color={0x8fd0ea}
      />
      <Rectangle
        x={FALLS.left + 6}
        width={FALLS.width - 12}
        top={0}
        bottom={0}
        color={0xe6f8ff}
        colorTo={0x66b4d8}
      />
      {[14, 31, 52, 69].map((x, index) => (
        <Rectangle
          x={FALLS.left + x}
          width={index % 2 ? 3 : 6}
          top={0}
          bottom={0}
          color={0xffffff}
          fillAlpha={0.5}
        />
      ))}
      <Path
        d={`M0 ${FALLS.height - 40} Q110 ${FALLS.height - 58} 222 ${FALLS.height - 44} T444 ${FALLS.height - 40} V${FALLS.height} H0 Z`}
        color={0x3d94b8}
      />
      <Path
        d={`M${FALLS.left - 40} ${FALLS.height - 36} q20 -18 42 -6 q16 -16 40 -4 q24 -14 44 2 q26 -10 46 8 q-86 16 -172 0 Z`}
        color={0xffffff}
        fillAlpha={0.75}
      />
    </Group>
    <Rectangle
      left={0}
      right={0}
      top={0}
      height={FALLS.height}
      radius={12}
      lineColor={color.edge}
      lineWidth={1.5}
      touchEnabled={false}
    />
    <List id="ledgeList" itemRenderer="FiveFishItem" left={0} top={0} />
    <Part is="SubjectView" id="fishView" tall={84} x={222} y={POND} />
    <MainAction id="leapBtn" labelKey="blessings_leap">
      <Label id="leapsLab" style="gold" />
    </MainAction>
    <Laurels id="dragonImg" textKey="blessings_dragon" horizontalCenter={0} bottom={14} />
  </Skin>
);

/** Grass over rock, to both sides of the water. */
const Rock = ({ x, width }: { x: number; width: number }): PartData => (
  <Group x={x} top={44} width={width} height={14} touchEnabled={false}>
    <Path
      d={`M0 4 H${width} L${width - 8} 12 L${width - 22} 10 L${width * 0.6} 15 L${width * 0.36} 11 L12 14 Z`}
      color={0x6f6a78}
      lineColor={0x2b2833}
      lineWidth={1.5}
    />
    <Path
      d={`M-2 6 Q${width * 0.2} -3 ${width * 0.5} 1 T${width + 2} 6 Q${width * 0.7} 9 ${width * 0.4} 6 T-2 6 Z`}
      color={0x7fae57}
      lineColor={0x2f4a2a}
      lineWidth={1.5}
    />
  </Group>
);

/**
 * Both rocks are 178 wide, from 0 to 178 and from 266 to 444, and reach 2 into the water so that
 * no gap shows. They begin at 44, so the heads and the prize, 46 high from the top, stand on them.
 * giftBtn runs from 326 to 388 around the prize at 334 to 380. The prize and getImg take no
 * touches, which leaves the taps to giftBtn.
 */
const ledge = (
  <Skin width={WIDTH} height={LEDGE}>
    <Rock x={0} width={FALLS.left + 2} />
    <Rock x={FALLS.left + FALLS.width - 2} width={WIDTH - FALLS.left - FALLS.width + 2} />
    <Group left={6} top={12} width={28} height={28} touchEnabled={false}>
      <Rectangle fill radius={14} color={0x2b1a22} fillAlpha={0.82} lineColor={paper.line} lineWidth={1.5} />
      <Label id="ledgeLab" style="digits" size={18} horizontalCenter={0} verticalCenter={0} />
    </Group>
    <List id="headList" itemRenderer="FishPlayerHeadItem" layout={columns({ gap: 0 })} left={36} top={0} />
    <Part is="BaseItemView" id="prizeView" width={46} height={46} right={64} top={0} touchEnabled={false} />
    <DottedArea id="giftBtn" right={56} top={-2} width={62} height={52} />
    <Label
      id="getImg"
      textKey="activity_claimed"
      style="count"
      size={13}
      stroke={3}
      strokeColor={0x2b1a22}
      right={56}
      top={16}
      touchEnabled={false}
    />
  </Skin>
);

/**
 * The width of 46 fits three heads on the left rock: the list starts at 36 and ends at 36 + 3 * 46
 * = 174, 2 before the water. A fourth would end at 220, in the middle of it. The plate vipBg
 * begins at 46 - 14 = 32, and vipView is scaled down and set at 33 to lie on it.
 * FishPlayerHeadItem shows or hides the two together.
 */
const head = (
  <Skin width={46} height={46}>
    <Part is="HeadCell" id="headCell" width={42} height={42} left={2} top={2} />
    <Rectangle
      id="vipBg"
      width={24}
      height={14}
      radius={7}
      left={0}
      bottom={0}
      color={0x7c1a1c}
      lineColor={paper.line}
    />
    <Part is="NumberView" id="vipView" x={5} y={33} scaleX={0.42} scaleY={0.42} />
  </Skin>
);

/**
 * The key ties a skin to its class, as the names of the constants differ: ledge is a row of the
 * waterfall, for FiveFishItem, and fish the page around it, just as wish is a row and wishes its
 * popup.
 */
export const skins: Record<string, SkinData> = {
  FiveBlessFrame: frame,
  FiveBlessCard: card,
  FiveBigRedBagPopui: redBag,
  FiveCollectHelpItem: wish,
  FiveCollectHelpPopui: wishes,
  FiveCollectView: collect,
  FiveFishItem: ledge,
  FiveFishView: fish,
  FiveHelpView: help,
  FiveSeekHappiness: seek,
  FishPlayerHeadItem: head,
};
