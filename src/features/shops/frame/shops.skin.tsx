/*
 * Lays out the frames and views of the market and the VIP shop. Each constant holds one layout,
 * and `skins` at the end ties it to the name of its component. The ids are the names by which code
 * reaches the parts, so renaming one here needs the same change there. `niches` is the shared grid
 * of goods, placed by each layout below whatever stands above it.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  ProgressBar,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { color, Frame, familyColor, RedDot } from '#widgets/look/index';

/**
 * The width that the gift's group is built for: its text column starts at 126 and ends 14 before
 * the edge, which leaves the 304 of the row with the button.
 */
const WIDTH = 444;
/**
 * Height kept free at the bottom for buttons, so that the goods scroll above them and not behind.
 */
const BAR = 52;

const market = (
  <Frame
    family="shop"
    scene={{
      view: 'pavilion-broadleaf-lantern-market',
      hours: ['noon', 'dusk', 'dawn', 'mist', 'aurora', 'rain'],
      beast: 'panda',
    }}
    titleKey="market_title"
    height={812}
    tabs
  >
    <Image
      source="prop/counter.png"
      x={230}
      y={-122}
      width={228}
      height={60}
      touchEnabled={false}
      includeInLayout={false}
    />
  </Frame>
);

/**
 * The shelf ends `BAR` above the bottom. The refresh group with its height of 44 and the button
 * for everything share that strip, left and right.
 */
const stall = (
  <Skin>
    <Part is="ShopShelf" id="shelf" left={0} right={0} top={0} bottom={BAR} />
    <Label id="emptyLab" textKey="market_empty" style="quiet" horizontalCenter={0} top={160} />
    <Group id="refreshGroup" left={0} bottom={0} height={44} layout={columns({ gap: 12, align: 'middle' })}>
      <Button id="refreshBtn" labelKey="shop4" kind="small" />
      <Label id="refreshTimesLab" style="quiet" />
    </Group>
    <Button id="allGet" labelKey="market_all" kind="small" right={0} bottom={4} />
  </Skin>
);

/**
 * Three goods to a row, scrolling only up and down. `top` and `bottom` are distances from the
 * edges of the parent, not a height. The list is called `itemList` in each layout, so one name
 * finds the goods everywhere.
 */
const niches = (
  renderer: 'ShopItemRenderer' | 'VipShopItemRenderer',
  top: number,
  bottom: number,
  rowGap = 14,
) => (
  <Scroller left={0} right={0} top={top} bottom={bottom} horizontal="off">
    <List id="itemList" itemRenderer={renderer} layout={tiles({ columns: 3, gap: 0, rowGap })} />
  </Scroller>
);

/**
 * Height of the gift's panel. The goods start 14 below it, at 152.
 */
const GIFT = 138;

/** The gift of the level above its shelf. */
const levels = (
  <Skin>
    <Group width={WIDTH} height={GIFT}>
      <Rectangle
        fill
        radius={10}
        color={0x6b4a24}
        colorTo={0x2c1f14}
        gradient="out"
        lineWidth={1.5}
        lineColor={color.edge}
      />
      <Part is="GoodsItemView" id="rewareIcon" width={92} height={92} left={18} top={14} />
      <Label id="gradeLab" style="count" size={17} left={18} width={92} textAlign="center" bottom={8} />
      <Group left={126} right={14} top={12} bottom={10} layout={rows({ gap: 5 })}>
        <Label id="nameLab" style="heading" size={22} textColor={color.text} maxLines={1} width={300} />
        <Label id="descLab" textKey="funny47" style="quiet" width={300} maxLines={1} />
        <Group width={304} height={46}>
          <ProgressBar id="progress" kind="gold" left={0} top={18} width={120} />
          <Label id="progressLab" style="text" left={130} top={12} />
          <Button id="getBtn" labelKey="104" kind="primary" right={0} top={2} width={118} />
        </Group>
      </Group>
    </Group>
    {niches('ShopItemRenderer', GIFT + 14, 0)}
  </Skin>
);

/**
 * Goods reach down to the bottom edge, as there are no buttons here, and the rows stand closer, 5
 * apart instead of 14.
 */
const treasure = (
  <Skin>
    <Label id="descLab" textKey="shop25" style="gold" horizontalCenter={0} top={-4} />
    {niches('ShopItemRenderer', 22, 0, 5)}
  </Skin>
);

/**
 * Height of the strip of grades. The note and the goods are placed from it, at 100 and 132, so
 * they move along when it changes.
 */
const TABS = 96;

/**
 * Grades scroll sideways and the goods below them up and down, each in a scroller of its own.
 */
const vip = (
  <Frame
    family="shop"
    scene={{ view: 'gate-pagoda-crystal-honour', relic: 'crown', nameKey: 'market_vip_name' }}
    titleKey="market_vip_title"
    height={770}
  >
    <Scroller id="gradeScroller" left={0} right={0} top={0} height={TABS} vertical="off">
      <List id="gradeList" itemRenderer="VipShopBtn" layout={columns({ gap: 0 })} />
    </Scroller>
    <Label textKey="market_vip_note" style="quiet" horizontalCenter={0} top={TABS + 4} />
    {niches('VipShopItemRenderer', TABS + 36, BAR)}
    <Button id="allGet" labelKey="market_all" kind="gold" horizontalCenter={0} bottom={0} width={220} />
  </Frame>
);

/**
 * Selected looks the same whether pressed or not, so both states repeat the same values; change
 * them together, or the frame flickers under the finger.
 */
const grade = (
  <Skin width={76} height={94}>
    <Rectangle
      left={3}
      right={3}
      top={3}
      bottom={3}
      radius={10}
      color={color.card}
      fillAlpha={0.6}
      lineColor={color.cardLine}
      states={{
        upAndSelected: {
          lineColor: familyColor.accent,
          lineWidth: 2,
          color: familyColor.accentShade,
          fillAlpha: 0.9,
        },
        downAndSelected: {
          lineColor: familyColor.accent,
          lineWidth: 2,
          color: familyColor.accentShade,
          fillAlpha: 0.9,
        },
      }}
    />
    <Part is="ImageIcon" id="iconImg" width={54} height={54} horizontalCenter={0} top={8} />
    <Label id="gradeLab" style="text" size={16} horizontalCenter={0} bottom={9} />
    <RedDot id="redImg" right={3} top={3} />
  </Skin>
);

/**
 * Keys are the names of components. `ShopView` is the plain layout for stalls without a special
 * one, while `LevelShopView` adds the gift above the goods.
 */
export const skins: Record<string, SkinData> = {
  ShopFrame: market,
  ShopView: stall,
  LevelShopView: levels,
  TreasureHouseView: treasure,
  VipShopFrame: vip,
  VipShopBtn: grade,
};
