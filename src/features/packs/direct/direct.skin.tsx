/*
 * Describes the look of the direct offers, of their button panel and of the cash packs as plain
 * skin data. The ids given here are the names under which the classes reach their parts, and an
 * itemRenderer names a registered part. The record at the end ties each layout to a class name, so
 * an id or a key must be renamed on both sides.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, color, familyColor, Popup, RowOfGoods, redPaper, Showcase } from '#widgets/look/index';

/**
 * One offer from top to bottom: a scene, its description, the goods, the time left and the button
 * to buy. Text and goods are both held to 390 of the 440 in width.
 */
const offer = (
  <Popup family="shop" titleKey="direct_title" width={440}>
    <Showcase family="shop" view="dusk-lantern-direct" width={408} height={210} />
    <Label id="descLab" style="text" width={390} textAlign="center" />
    <Part is="PreviewList" id="goodsList" maxWidth={390} />
    <Part is="TimeLabel" id="timeLab" style="gold" />
    <Button id="buyBtn" kind="gold" width={280} height={54} />
  </Popup>
);

/**
 * Three buttons of 92 with two gaps of 6 make a row of 288, and a fourth begins the next row.
 */
const panel = (
  <Skin>
    <Group fill palette="shop">
      <Rectangle
        fill
        radius={12}
        color={familyColor.lacquerFrom}
        colorTo={familyColor.lacquerTo}
        lineColor={color.edge}
        lineWidth={2}
      />
      <List id="btnList" itemRenderer="DirectBtn" x={16} y={22} layout={tiles({ columns: 3, gap: 6 })} />
    </Group>
  </Skin>
);

/**
 * The bare button comes last and fills the whole face, so it lies over picture and name and the
 * tap counts anywhere on the 92 by 64. A long name shrinks to stay on one line within 86.
 */
const button = (
  <Skin width={92} height={64}>
    <Rectangle fill radius={9} color={0xe0b23c} colorTo={0x7f5712} lineColor={color.edge} lineWidth={1.5} />
    <Part is="ImageIcon" id="funnyIcon" width={38} height={38} horizontalCenter={0} top={2} />
    <Rectangle
      left={1}
      right={1}
      bottom={1}
      height={21}
      radius={8}
      round="bottom"
      color={0x17131a}
      fillAlpha={0.86}
    />
    <Label
      id="nameLab"
      style="count"
      size={15}
      horizontalCenter={0}
      bottom={2}
      maxWidth={86}
      maxLines={1}
      shrinks
    />
    <Button id="iconBtn" kind="bare" fill />
  </Skin>
);

/**
 * The header group and the packs below it are both 428 wide, so their edges line up inside the 460
 * of the popup.
 */
const cash = (
  <Popup family="clan" titleKey="direct_cash" width={460}>
    <Group width={428} height={34}>
      <Part is="TimeLabel" id="timeLab" style="quiet" left={4} verticalCenter={0} />
      <Button id="helpBtn" kind="pill" labelKey="togethergift3" right={0} />
    </Group>
    <List id="bagList" itemRenderer="DirectCrashItem" layout={rows({ gap: 8 })} />
  </Popup>
);

/** The price is written on the envelope. */
const pack = (
  <Skin width={428} height={86}>
    <Card fill />
    <Group left={10} top={8} width={62} height={70} touchEnabled={false}>
      <Rectangle
        fill
        radius={7}
        color={redPaper.light}
        colorTo={redPaper.to}
        lineColor={redPaper.line}
        lineWidth={1.5}
      />
      <Rectangle left={2} right={2} top={2} height={24} radius={18} round="bottom" color={redPaper.to} />
      <Label
        id="moneyLab"
        style="number"
        size={22}
        textColor={redPaper.ink}
        horizontalCenter={0}
        bottom={12}
      />
    </Group>
    <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" x={84} y={12} gap={6} />
    <Label
      id="cardLab"
      textKey="direct_week_card"
      style="quiet"
      size={14}
      left={152}
      width={142}
      verticalCenter={0}
    />
    <Button id="buyBtn" kind="gold" width={118} height={42} right={10} verticalCenter={0} />
    <Label id="getImg" textKey="activity_claimed" style="quiet" right={32} verticalCenter={0} />
  </Skin>
);

/**
 * A plain row of goods under a title, with no button of its own.
 */
const box = (
  <Popup titleKey="22" width={400}>
    <List id="goodsList" itemRenderer="GoodsItemRenderer" layout={columns({ gap: 12 })} />
  </Popup>
);

/**
 * DirectBtn and DirectCrashItem are also the names in parts.ts, and the lists above ask for them
 * by these names.
 */
export const skins: Record<string, SkinData> = {
  DirectBuyPopUi: offer,
  DirectBtnPopUi: panel,
  DirectBtn: button,
  DirectCrashPopUi: cash,
  DirectCrashItem: pack,
  DirectCrashBoxPopUi: box,
};
