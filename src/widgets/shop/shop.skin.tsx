/*
 * Describes how the shop looks: the cards in two sizes, the large offer, the shelf that holds
 * them, and the popup that asks for a count. The ids tie each part to a field of its class, so
 * ShopItemRenderer can drive three different skins as long as each has the ids it fills; only
 * redPoint may be absent. Discount and Need are shared by the cards and the offer, which pass in
 * just the place.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  type PartData,
  type PartProps,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import {
  color,
  Niche,
  PlateCount,
  Popup,
  PricePlate,
  quality,
  RedDot,
  ShelfBoard,
  shelfInks,
} from '../look/index.ts';

/**
 * Spread into the Rectangle of Discount as its two colours.
 */
const RIBBON = { color: 0xd9432f, colorTo: 0xa92c20 };

/** The light of the goods behind the card of an offer. */
const byQuality = Object.fromEntries(quality.map((hue, index) => [`quality${index}`, { lineColor: hue }]));

/** A reduced price, on red in the upper left corner. */
const Discount = (place: PartProps<'Group'>): PartData => (
  <Group id="actImg" height={24} {...place}>
    <Rectangle fill radius={7} {...RIBBON} />
    <Group fill layout={columns({ align: 'middle', justify: 'center', padding: { left: 8, right: 8 } })}>
      <Label id="discountLab" style="button" size={16} textColor={0xffffff} />
    </Group>
  </Group>
);

/** What it takes to buy, over the foot of the picture. */
const Need = (place: PartProps<'Group'>): PartData => (
  <Group
    id="needGroup"
    height={22}
    horizontalCenter={0}
    touchEnabled={false}
    touchChildren={false}
    {...place}
  >
    <Rectangle fill radius={6} color={0x0a0f14} fillAlpha={0.78} />
    <Group fill layout={columns({ align: 'middle', justify: 'center', padding: { left: 7, right: 7 } })}>
      <Label id="needgradeTxt" style="count" textColor={color.short} />
    </Group>
  </Group>
);

/**
 * What tells the two sizes of card apart. All that lies below the niche is placed from its height:
 * with 112 the board is at 112, the price at 117 and the name at 145, and the whole card is 166
 * high.
 */
interface NicheSizes {
  width: number;
  /** Of the niche, and of the picture in it. */
  height: number;
  /**
   * Side of the square picture, which ends 2 above the foot of the niche: 92 in a height of 112
   * puts its top at 18. If it were larger than the height less 2, it would stick out above the
   * card.
   */
  icon: number;
  /**
   * Of the letters in the name; the price is written 2 larger, so 16 gives 18.
   */
  size: number;
}

/** Goods in their niche, on a board that goes on through the whole row; their price hangs from it. */
const ware = ({ width, height, icon, size }: NicheSizes): SkinData => (
  <Skin width={width} height={height + 54}>
    <Niche width={width} height={height} />
    <Part
      is="ImageIcon"
      id="itemView"
      width={icon}
      height={icon}
      horizontalCenter={0}
      top={height - icon - 2}
    />
    <Label id="countLab" style="count" right={13} top={height - 20} />
    <Discount left={2} top={2} />
    <Need top={height - 25} />
    <ShelfBoard top={height} />
    <PricePlate id="priceGroup" top={height + 5} minWidth={width * 0.56}>
      <Part is="ImageIcon" id="moneyIcon" width={20} height={20} />
      <Label id="priceTxt" style="button" size={size + 2} textColor={shelfInks.price} />
      <PlateCount id="limitLab" />
    </PricePlate>
    <Label
      id="soldOutImg"
      textKey="shop_sold_out"
      style="quiet"
      size={15}
      top={height + 12}
      horizontalCenter={0}
    />
    <Label id="nameTxt" style="text" size={size} top={height + 33} horizontalCenter={0} />
    <RedDot id="redPoint" right={4} top={4} />
    <Button id="buyBtn" kind="bare" fill />
  </Skin>
);

/**
 * Here the button lies inside priceGroup, so it goes away with the price once nothing is left. The
 * group over it takes no touches, as the words and the price would otherwise catch the taps meant
 * for the button. There is no redPoint, so the dot goes on the button itself. Need is centred by
 * default, which is undone here in favour of its left edge.
 */
const offer = (
  <Skin width={444} height={158}>
    <Rectangle
      fill
      radius={10}
      color={0x6b4a24}
      colorTo={0x2c1f14}
      gradient="out"
      lineWidth={1.5}
      lineColor={color.edge}
      states={byQuality}
    />
    <Rectangle width={130} height={130} left={36} top={14} radius={65} color={0xffe9b8} fillAlpha={0.26} />
    <Part is="ImageIcon" id="itemView" width={138} height={138} left={32} top={10} />
    <Label id="countLab" style="count" size={20} left={150} bottom={12} />
    <Discount left={-1} top={-1} />
    <Need left={36} bottom={12} horizontalCenter={undefined} />
    <Group
      right={14}
      top={14}
      bottom={14}
      width={226}
      layout={rows({ gap: 6, align: 'center', justify: 'middle' })}
    >
      <Label
        id="nameTxt"
        style="heading"
        size={22}
        textColor={color.text}
        percentWidth={100}
        textAlign="center"
        maxLines={2}
      />
      <Label id="limitLab" style="quiet" />
      <Group id="priceGroup" width={196} height={52}>
        <Button id="buyBtn" kind="gold" fill />
        <Group
          fill
          touchEnabled={false}
          touchChildren={false}
          layout={columns({ gap: 7, align: 'middle', justify: 'center' })}
        >
          <Label textKey="shop6" style="button" size={22} />
          <Part is="ImageIcon" id="moneyIcon" width={26} height={26} />
          <Label id="priceTxt" style="button" size={22} />
        </Group>
      </Group>
      <Label id="soldOutImg" textKey="shop_sold_out" style="quiet" />
    </Group>
  </Skin>
);

/**
 * One scroller moves the offer and both lists together. The widths have to agree with the cards:
 * three of 148 and four of 111 both make 444, so with no gap between columns the boards join into
 * one across the row.
 */
const shelf = (
  <Skin>
    <Scroller id="itemScroller" fill horizontal="off">
      <Group width={444} layout={rows({ gap: 12 })}>
        <Group id="offerGroup" width={444} height={158}>
          <Part is="ShopOffer" id="offerItem" />
        </Group>
        <List
          id="itemList"
          itemRenderer="ShopItemRenderer"
          layout={tiles({ columns: 3, gap: 0, rowGap: 10 })}
        />
        <List
          id="smallList"
          itemRenderer="ShopSmallItem"
          layout={tiles({ columns: 4, gap: 0, rowGap: 10 })}
        />
      </Group>
    </Scroller>
  </Skin>
);

/**
 * The picture, the gap and the text take 84 + 16 + 256 = 356 of the popup's 400. BuyFrame takes
 * limitLab out for goods without a limit.
 */
const question = (
  <Popup family="shop" width={400}>
    <Group layout={columns({ gap: 16, align: 'middle' })}>
      <Part is="GoodsItemView" id="itemView" width={84} height={84} />
      <Group width={256} layout={rows({ gap: 6 })}>
        <Label id="descLab" style="text" size={17} width={256} maxLines={4} />
        <Label id="limitLab" style="gold" size={16} />
      </Group>
    </Group>
    <Part is="CountPicker" id="countPicker" />
    <Button id="buyBtn" labelKey="shop6" kind="gold" width={200} />
  </Popup>
);

/**
 * The keys are the names of the classes that wear the skins. Both sizes of card come from `ware`
 * and differ only in these numbers, so a change to its layout reaches both.
 */
export const skins: Record<string, SkinData> = {
  ShopItemRenderer: ware({ width: 148, height: 112, icon: 92, size: 16 }),
  ShopSmallItem: ware({ width: 111, height: 84, icon: 68, size: 14 }),
  ShopOffer: offer,
  ShopShelf: shelf,
  BuyFrame: question,
};
