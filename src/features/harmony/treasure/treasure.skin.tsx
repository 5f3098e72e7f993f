/*
 * Lays out the treasure tab, its rows, its reward cells and the popup of the paid line. The ids
 * are the names under which the view classes declare their parts, so renaming one here breaks the
 * class that uses it. Row and strip share the constants and the Rewards list, which keeps the
 * strip's columns in line with those of the rows above it.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Actions, Card, familyColor, Popup, RedDot, RowList, Veil } from '#widgets/look/index';

const WIDTH = 444;
/**
 * Same value as ROW in HmDrawTreasureView.ts, which scrolls by it; change both together. What is
 * drawn is 5 shorter, and that makes the space between rows while the list's gap stays 0.
 */
const ROW = 97;
const CELL = 62;
/** The line of tiers, and where the rewards of both kinds begin at its sides. */
const TIER = { left: 142, width: 76 } as const;
/**
 * The tier column spans 142 to 218. Two cells of 62 with a gap of 2 take 126, so from 8 they end
 * at 134, before the column; from 226 three cells end at 416, within the 444.
 */
const [FREE, PAID] = [8, 226];
/**
 * Space kept for the strip of the next great tier. The list ends 102 + 64 + 10 = 176 above the
 * bottom and the strip reaches up to 70 + 96 = 166, so 10 stay free between them.
 */
const AHEAD = 102;
const ACTION = 64;
const HEAD = 62;

const Rewards = ({ id, left }: { id: string; left: number }) => (
  <List
    id={id}
    left={left}
    verticalCenter={0}
    height={CELL}
    itemRenderer="HmDTreasureItem"
    layout={columns({ gap: 2 })}
  />
);

/**
 * The mask comes after the tier's column and before the rewards, so it dims the one without
 * covering the other, and it takes no touches itself.
 */
const row = (
  <Skin width={WIDTH} height={ROW}>
    <Image id="listbgimg" left={0} right={0} top={0} height={ROW - 5} />
    <Group left={0} right={0} top={0} height={ROW - 5}>
      <Rectangle
        id="proImg"
        {...TIER}
        top={8}
        bottom={8}
        radius={10}
        color={familyColor.accentShade}
        fillAlpha={0.6}
      />
      <Group {...TIER} verticalCenter={0} layout={rows({ gap: 3, align: 'center' })}>
        <Image id="lockimg" width={24} height={24} />
        <Label id="proTxt" style="number" size={23} />
      </Group>
      <Rectangle id="maskImg" fill radius={12} color={0x0c1018} fillAlpha={0.22} touchEnabled={false} />
      <Rewards id="itemGroup1" left={FREE} />
      <Rewards id="itemGroup2" left={PAID} />
    </Group>
  </Skin>
);

const cell = (
  <Skin width={CELL} height={CELL}>
    <Part is="GoodsItemView" id="itemView" scaleX={0.86} scaleY={0.86} />
    <Veil id="getImg" visible={false} sign="icons/sign/check-mark.png" size={34} radius={9} />
    <Image
      id="lockImg"
      source="harmonydraw_json.hmd_lock_1_png"
      width={20}
      height={20}
      right={3}
      top={2}
      touchEnabled={false}
    />
    <RedDot id="redImg" right={0} top={0} />
  </Skin>
);

const Heading = ({
  id,
  textKey,
  left,
}: {
  id: string;
  textKey: 'dsa_14' | 'dsa_15' | 'dsa_16';
  left: number;
}) => (
  <Label
    id={id}
    textKey={textKey}
    style="gold"
    size={17}
    left={left}
    top={34}
    maxWidth={150}
    maxLines={1}
    shrinks
  />
);

/**
 * The strip begins invisible because showGreat() reveals it only once the list has found its
 * opening position and a great tier lies ahead.
 */
const page = (
  <Skin>
    <Label id="activeTxt" style="gold" size={20} left={4} top={2} />
    <Part is="TimeLabel" id="timeTxt" style="text" size={17} right={4} top={5} />
    <Heading id="titleLab1" textKey="dsa_15" left={FREE + 4} />
    <Heading id="titleLab2" textKey="dsa_14" left={TIER.left + 10} />
    <Heading id="titleLab3" textKey="dsa_16" left={PAID + 4} />
    <Image id="lockimg" source="harmonydraw_json.hmd_lock_1_png" width={22} height={22} right={10} top={32} />
    <RowList
      id="itemList"
      scrollerId="scroller"
      itemRenderer="HmDrawTreasureItem"
      gap={0}
      top={HEAD}
      bottom={AHEAD + ACTION + 10}
    />
    <Group id="goodgrp" left={0} right={0} bottom={ACTION + 6} height={AHEAD - 6} visible={false}>
      <Rectangle
        fill
        radius={12}
        color={familyColor.accentInk}
        lineColor={familyColor.accent}
        lineWidth={2}
      />
      <Group {...TIER} verticalCenter={0} layout={rows({ gap: 3, align: 'center' })}>
        <Image id="prolockimg" width={24} height={24} />
        <Label id="proTxt" style="number" size={23} />
      </Group>
      <Rewards id="itemGroup1" left={FREE} />
      <Rewards id="itemGroup2" left={PAID} />
    </Group>
    <Actions bottom={0}>
      <Button id="unlockbtn" kind="gold" labelKey="harmony_unlock" width={200} />
      <Button id="getbtn" kind="primary" labelKey="elim5" width={200} />
    </Actions>
  </Skin>
);

const Goods = ({ id }: { id: string }) => (
  <List id={id} width={368} itemRenderer="GoodsItemRenderer" layout={tiles({ columns: 5, gap: 6 })} />
);

/**
 * The button has no label key: the popup's class has showPrice() fill it.
 */
const popup = (
  <Popup titleKey="dsa_30">
    <Card width={392}>
      <Goods id="itemList1" />
    </Card>
    <Label textKey="harmony_great_ahead" style="gold" width={392} textAlign="center" />
    <Card width={392}>
      <Goods id="itemList2" />
    </Card>
    <Button id="buyBtn" kind="gold" width={220} />
  </Popup>
);

export const skins: Record<string, SkinData> = {
  HmDrawTreasureView: page,
  HmDrawTreasureItem: row,
  HmDTreasureItem: cell,
  HmDrawTreasurePopUi: popup,
};
