/*
 * Lays out the windows of the egg event: the nest with its hammer, the tower where shells are
 * spent, the bag lists and the ranking popup. The skins map at the end ties these layouts to the
 * names of the views and item renderers that wear them. Ids are the link to the code: a view
 * reaches its parts by them, as with curLab or haveBtn, so renaming one here means renaming it
 * there. Vertical places are sums over the shared heights NEST, STOREY and BOARD, so changing one
 * of those moves what stands below it.
 */
import { DrawButtons } from '#activities/draws/index';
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
  Path,
  ProgressBar,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  ToggleButton,
  tiles,
} from '#engine/skin/parts';
import {
  Card,
  CardGround,
  DottedArea,
  Frame,
  Land,
  Niche,
  PlateCount,
  Popup,
  PricePlate,
  RowList,
  ShelfBoard,
  shelfInks,
} from '#widgets/look/index';

/**
 * The nest takes this size both as its own skin and as a part of the smashing view, and the rows
 * beneath count their top from its height. The metals' buttons, for example, start at 236 + 8 =
 * 244.
 */
const NEST = { width: 444, height: 236 };

/**
 * The egg, its nest and the sparkles share x 222, half of the width of 444, so a change of the
 * width must move them too. The hammer waits 108 to the right of that middle. The nest itself has
 * no id because it stays as it is, while the other three can be reached by the code.
 */
const nest = (
  <Skin {...NEST}>
    <Part is="SubjectView" relic="nest" tall={120} x={222} y={222} />
    <Part is="SubjectView" id="flashView" relic="sparkles" tall={150} x={222} y={190} />
    <Part is="SubjectView" id="eggView" relic="egg" tall={140} x={222} y={180} />
    <Part is="SubjectView" id="hammerView" relic="hammer" tall={110} x={330} y={150} />
  </Skin>
);

/**
 * The rays behind the nest are drawn in the nest's own coordinates and mirror each other around x
 * 222, as 250 and 194 do. Below the land the rows follow by fixed offsets: metals at 244, tip at
 * 290, preview at 314, and the award bar from 384 to 430. The check box hangs from the bottom
 * instead, so a lower window brings it closer to the bar.
 */
const smash = (
  <Skin>
    <Land
      scene="maple-dusk-rock-phoenix"
      height={NEST.height}
      ground={
        <Path
          d="M222 10 L250 90 L330 40 L286 112 L420 118 L292 140 L360 214 L84 214 L152 140 L24 118 L158 112 L114 40 L194 90 Z"
          color={0xffe9a8}
          fillAlpha={0.28}
        />
      }
    >
      <Part is="SubjectView" beast="phoenix_5" tall={56} x={82} y={94} />
      <Part is="EggNest" id="machine" {...NEST} />
      <Button id="rankBtn" kind="small" labelKey="teamcopy10" right={6} top={6} width={92} />
      <Button id="previewBtn" kind="small" labelKey="wealthDish10" right={6} bottom={6} width={92} />
    </Land>
    <Group horizontalCenter={0} top={NEST.height + 8} layout={columns({ gap: 8 })}>
      <ToggleButton id="goldBtn" kind="choice" labelKey="egg_gold" minWidth={120} />
      <ToggleButton id="platinumBtn" kind="choice" labelKey="egg_platinum" minWidth={120} />
      <ToggleButton id="diamondBtn" kind="choice" labelKey="egg_diamond" minWidth={120} />
    </Group>
    <Label
      id="tipLab"
      style="quiet"
      size={14}
      horizontalCenter={0}
      top={NEST.height + 54}
      maxWidth={436}
      maxLines={1}
      shrinks
    />
    <Part is="PreviewList" id="previewRewSc" rolling left={0} right={0} top={NEST.height + 78} />
    <Group left={0} right={0} top={NEST.height + 148} height={46}>
      <CardGround />
      <Label textKey="egg_smashed" style="text" left={14} verticalCenter={0} />
      <ProgressBar id="culPro" kind="thin" left={118} width={130} verticalCenter={0} />
      <Label id="curLab" style="text" left={258} verticalCenter={0} />
      <Button id="haveBtn" kind="small" labelKey="egg_award" right={8} width={104} verticalCenter={0} />
    </Group>
    <CheckBox id="effctChecbox" labelKey="wealthDish21" horizontalCenter={0} bottom={92} />
    <DrawButtons />
  </Skin>
);

/**
 * The size of one floor in the list of floors ahead. With 4 of them the land is 4 * 66 + 14 = 278
 * high, and the goods begin 10 below it, at 288. The 4 is one less than FLOORS in the sample data
 * and has to follow it. The list hangs from the bottom of the land, so the spare 14 is left at the
 * top.
 */
const STOREY = { width: 360, height: 66 } as const;
/** As many storeys as the tower has above the first one, and some sky. */
const AHEAD = 4 * STOREY.height + 14;

/** The floors still to come stand over the goods of this one. */
const tower = (
  <Skin>
    <Land scene="peach-aurora-pine-tower" height={AHEAD}>
      <List
        id="aheadList"
        itemRenderer="GoldEggsFloorItem"
        layout={rows({ align: 'center' })}
        horizontalCenter={0}
        bottom={0}
      />
    </Land>
    <Scroller left={0} right={0} top={AHEAD + 10} bottom={100} horizontal="off">
      <List
        id="bagList"
        itemRenderer="GoldEggsTreasuryItem"
        layout={tiles({ columns: 3, gap: 0, rowGap: 10 })}
      />
    </Scroller>
    <Group left={0} right={0} bottom={0} height={92}>
      <Card fill />
      <Part is="GoodsItemView" id="itemView" width={66} height={66} left={14} verticalCenter={0} />
      <Label id="floorLab" style="gold" size={21} left={94} top={14} />
      <Label id="wayLab" style="quiet" size={14} left={94} top={46} width={200} maxLines={2} />
      <Button
        id="bigImg"
        kind="primary"
        labelKey="104"
        right={14}
        width={120}
        height={44}
        verticalCenter={0}
      />
    </Group>
  </Skin>
);

/**
 * One ink for the walls, the roof and the rim of the floor's number, so that they look like one
 * drawing.
 */
const OUTLINE = 0x231520;
/**
 * Give either left or right: the width is fixed at 14, and the pillar reaches from 20 below the
 * top to the ground. Used at 36 on both sides, it stands just inside the walls, which begin at 34.
 */
const Pillar = (place: { left?: number; right?: number }): PartData => (
  <Rectangle {...place} top={20} bottom={0} width={14} color={0xd9503c} colorTo={0x98301f} />
);

/** Walls between red pillars under a green roof, with the treasure in the window. */
const storey = (
  <Skin {...STOREY}>
    <Group id="wallGroup" horizontalCenter={0} height={STOREY.height}>
      <Rectangle
        left={34}
        right={34}
        top={16}
        bottom={-2}
        color={0xf3dfb4}
        colorTo={0xb8905c}
        lineColor={OUTLINE}
        lineWidth={3}
      />
      <Pillar left={36} />
      <Pillar right={36} />
      <Path id="roofPath" color={0x35a988} lineColor={OUTLINE} lineWidth={3} />
      <Path id="ridgePath" lineColor={0x8fe0c0} lineWidth={3} />
      <Label
        id="floorLab"
        style="count"
        size={16}
        stroke={3}
        strokeColor={OUTLINE}
        horizontalCenter={-32}
        top={33}
      />
      <Part is="GoodsItemView" id="itemView" width={44} height={44} horizontalCenter={32} top={20} />
    </Group>
  </Skin>
);

/**
 * The upper edge of the shelf, from which the rest is measured. The goods take 76 from 32 on and
 * so end at 108, a little above the board; the price plate starts at 117 and the name at 147. The
 * touch area buyBtn begins at the board and is 56 high, which covers price and name down to the
 * skin's lower edge at 168, but not the goods themselves.
 */
const BOARD = 112;

/** Goods on the shelf of a floor, for shells. */
const ware = (
  <Skin width={148} height={BOARD + 56}>
    <Niche quality={5} />
    <Part is="GoodsItemView" id="itemView" width={76} height={76} horizontalCenter={0} top={BOARD - 80} />
    <ShelfBoard top={BOARD} />
    <PricePlate top={BOARD + 5} minWidth={84}>
      <Image source="relic/egg.png" width={22} height={22} />
      <Label id="priceLab" style="button" size={18} textColor={shelfInks.price} />
      <PlateCount id="countLab" />
    </PricePlate>
    <Label
      id="nameLab"
      style="text"
      size={16}
      horizontalCenter={0}
      top={BOARD + 35}
      maxLines={1}
      shrinks
      maxWidth={140}
    />
    <DottedArea id="buyBtn" width={112} height={56} horizontalCenter={0} top={BOARD} />
  </Skin>
);

/**
 * Two views wear this one skin, so both need a list called bagList whose rows are of the kind
 * BagRow.
 */
const bags = (
  <Skin>
    <RowList id="bagList" itemRenderer="BagRow" />
  </Skin>
);

/**
 * EggNest is also placed as a part inside the smashing view, and the two treasury items are named
 * as renderers by the tower's lists. Those names must match the keys here and the classes
 * registered in parts.ts. The ranking popup is 28 wider than its content, which leaves 14 on
 * either side if the content is centred.
 */
export const skins: Record<string, SkinData> = {
  GoldEggsFrame: (
    <Frame
      family="festival"
      titleKey="egg_title"
      scene={{ view: 'dawn-rock-pine-nest', height: 140 }}
      height={800}
      tabs
    />
  ),
  GoldEggsView: smash,
  EggNest: nest,
  GoldEggsTreasuryView: tower,
  GoldEggsTreasuryItem: ware,
  GoldEggsFloorItem: storey,
  GoldEggsBagView: bags,
  GoldEggsBuyView: bags,
  GoldEggsRankPop: (
    <Popup titleKey="teamcopy10" width={472}>
      <Part is="DrawRankView" id="rankView" width={444} height={600} />
    </Popup>
  ),
};
