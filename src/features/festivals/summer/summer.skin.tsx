/*
 * Describes how page, box, row and pack of the party look. The ids are the link to the code: each
 * view finds its parts under the fields of the same name, so an id and its field must change
 * together. Parts that exclude each other are all laid out here, and the views decide which of
 * them is visible.
 */
import {
  Button,
  Group,
  Image,
  Label,
  List,
  type PartData,
  Path,
  Rectangle,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, Frame, Popup, RedDot, RowList, RowOfGoods } from '#widgets/look/index';

/**
 * The drawings are made for this size: the shore runs to 444, and the wave farthest to the right
 * starts at 350 and ends, 84 wide, at 434. Another width needs new paths.
 */
const LAKE = { width: 444, height: 270 };

/** Waves, one line after the other. */
const waves = (y: number, x: number): PartData => (
  <Path
    d="M0 0 Q14 -8 28 0 Q42 8 56 0 Q70 -8 84 0"
    lineColor={0xffffff}
    lineWidth={2}
    lineAlpha={0.45}
    x={x}
    y={y}
  />
);

/**
 * Three boxes of 134 with two gaps of 6 take 414 of the 444, and two rows of 122 take 250 of the
 * 270, so a third row wouldn't fit. Below the lake the places are fixed sums: 26 + 270 + 8 = 304
 * for the button, then 304 + 44 + 8 = 356 for the list. The list stays there when the button is
 * hidden.
 */
const frame = (
  <Frame
    family="festival"
    titleKey="summer_title"
    scene={{ view: 'noon-pavilion-willow-lake', height: 140 }}
    height={764}
  >
    <Label id="descLab" style="quiet" width={444} textAlign="center" top={0} maxLines={1} shrinks />
    <Group {...LAKE} top={26} clipRadius={14}>
      <Rectangle fill color={0x7fdcf0} colorTo={0x1f86b8} />
      <Path d="M0 0 H444 V26 Q330 44 222 28 Q110 12 0 34 Z" color={0xf6dfa4} />
      {waves(76, 20)}
      {waves(64, 318)}
      {waves(146, 150)}
      {waves(160, 350)}
      {waves(238, 40)}
      {waves(250, 260)}
      <List
        id="bagList"
        itemRenderer="SummerPartyBoxItem"
        horizontalCenter={0}
        verticalCenter={2}
        layout={tiles({ columns: 3, gap: 6 })}
      />
    </Group>
    <Button id="packBtn" kind="gold" labelKey="summer_pack" left={0} right={0} top={304} height={44} />
    <RowList id="rechargeList" itemRenderer="SummerRechargeItem" gap={6} top={356} />
  </Frame>
);

/**
 * The ice comes after the picture and so lies on top of it. It takes no touches, as do the mark
 * and the counter, so that a tap goes through to the picture, which has the listener. Being one
 * group, its block and its shine fade together.
 */
const box = (
  <Skin width={134} height={122}>
    <Image id="boxImg" width={76} height={76} horizontalCenter={0} top={10} touchEnabled />
    <Group
      id="iceImg"
      horizontalCenter={0}
      top={2}
      width={96}
      height={92}
      touchEnabled={false}
      touchChildren={false}
    >
      <Rectangle
        fill
        radius={14}
        color={0xeaf9ff}
        colorTo={0x9fd9f2}
        fillAlpha={0.72}
        lineColor={0xffffff}
        lineWidth={2.5}
      />
      <Path d="M12 44 L40 12 M20 58 L62 12" lineColor={0xffffff} lineWidth={4} lineAlpha={0.8} />
    </Group>
    <RedDot id="redImg" right={20} top={2} width={20} height={20} />
    <Image
      id="getImg"
      source="goods_json.cell_worn_png"
      width={30}
      height={30}
      right={22}
      top={58}
      touchEnabled={false}
    />
    <Group horizontalCenter={0} bottom={0} width={104} height={24} touchEnabled={false}>
      <Rectangle fill radius={12} color={0x0c2c42} fillAlpha={0.75} />
      <Label id="proLab" style="text" size={15} horizontalCenter={0} verticalCenter={0} />
    </Group>
  </Skin>
);

/**
 * Both buttons have the same place and size, which works because the row shows one of them at
 * most.
 */
const recharge = (
  <Skin width={444} height={102}>
    <Card fill />
    <Label id="titleLab" style="text" left={14} top={8} />
    <Label id="countLab" style="text" right={16} top={8} />
    <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" x={14} y={34} gap={8} />
    <Button id="getBtn" kind="smallPrimary" labelKey="104" width={124} right={14} bottom={16} />
    <Button id="rechargeBtn" kind="small" labelKey="funny3" width={124} right={14} bottom={16} />
    <Label id="getImg" textKey="activity_claimed" style="quiet" right={36} bottom={24} />
  </Skin>
);

const pack = (
  <Popup width={420}>
    <Image source="relic/strongbox.png" width={130} height={130} />
    <Label id="descLab" style="text" width={370} textAlign="center" />
    <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" />
    <Button id="buyBtn" kind="gold" width={220} />
    <Label id="getImg" textKey="activity_claimed" style="gold" />
  </Popup>
);

/**
 * The names are those of the view classes, and those of the rows are also what the lists above
 * give as their renderer.
 */
export const skins: Record<string, SkinData> = {
  SummerPartyFrame: frame,
  SummerPartyBoxItem: box,
  SummerPartyBuyPopUi: pack,
  SummerRechargeItem: recharge,
};
