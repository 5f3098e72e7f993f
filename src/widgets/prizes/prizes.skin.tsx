/*
 * Lays out the prize widgets as plain skin data, exported as one table by component name. The ids
 * are the contract with the classes: `openBtn` here is the `openBtn` that `RewardCards` declares,
 * so both must be renamed together. Skins nest by name, through `Part` and `itemRenderer`:
 * `RewardCards` lists `PrizeCard`, which holds a `LuckDrawCard`.
 */
import {
  Button,
  Group,
  Image,
  Label,
  List,
  Part,
  Path,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { color, familyColor, Popup, RoundPlate } from '../look/index.ts';

/**
 * Shared by both faces and by `prizeCard`, which adds 62 below for the player: 164 + 62 = 226
 * high.
 */
const CARD = { width: 124, height: 164 };

/** Both faces turn about the middle of the card. */
const luckDraw = (
  <Skin {...CARD}>
    <Group x={CARD.width / 2} y={0} width={0} height={CARD.height} id="total">
      <Group id="opposite" x={-CARD.width / 2} {...CARD}>
        <Rectangle
          fill
          radius={10}
          color={0x41304f}
          colorTo={0x1d1626}
          lineColor={color.edge}
          lineWidth={2}
        />
        <Rectangle left={7} right={7} top={7} bottom={7} radius={7} lineColor={color.edge} lineAlpha={0.5} />
        <Image
          source="icons/card/lotus.png"
          tint={color.title}
          width={64}
          height={64}
          horizontalCenter={0}
          verticalCenter={0}
        />
      </Group>
      <Group id="positive" x={-CARD.width / 2} {...CARD}>
        <Rectangle
          fill
          radius={10}
          color={0x2d2620}
          colorTo={0x14110f}
          lineColor={color.edge}
          lineWidth={2}
        />
        <Image id="bgImg" left={3} right={3} top={3} bottom={3} />
        <Part is="BaseItemView" id="item" width={74} height={74} horizontalCenter={0} top={28} />
        <Label id="goodsName" style="text" bold horizontalCenter={0} bottom={22} />
      </Group>
    </Group>
  </Skin>
);

/**
 * The marker points down at the card: 10 high from -14, it ends 4 above the edge. The head stands
 * from 180 to 218, clear of the card's end at 164.
 */
const prizeCard = (
  <Skin width={CARD.width} height={CARD.height + 62}>
    <Part is="LuckDrawCard" id="card" />
    <Path
      id="ownImg"
      d="M0 0 L12 10 L24 0 Z"
      color={familyColor.accent}
      horizontalCenter={0}
      top={-14}
      touchEnabled={false}
    />
    <Part is="HeadCell" id="headCell" width={38} height={38} left={0} bottom={8} />
    <Label id="nameLab" style="text" size={17} left={42} bottom={16} />
  </Skin>
);

/**
 * Three cards and two gaps take 3 * 124 + 2 * 14 = 400 of the 452. There is no close button, since
 * `openBtn` closes the popup once the own card is open; `RewardCards` writes its label, first with
 * the seconds left.
 */
const cards = (
  <Popup family="festival" titleKey="card_title" width={452} close={false}>
    <List
      id="teamList"
      itemRenderer="PrizeCard"
      layout={tiles({ columns: 3, gap: 14, align: 'center', padding: { top: 16 } })}
    />
    <Button id="openBtn" kind="primary" />
  </Popup>
);

/**
 * Without `clip` both copies of the lines that `WonRecords` moves upwards would show outside the
 * strip. The skin has no size, so the place where the part stands gives it.
 */
const records = (
  <Skin>
    <Group id="recordGroup" fill clip />
  </Skin>
);

/**
 * The tag hangs 8 over the right edge and takes no touches, so it can't catch a tap meant for the
 * button.
 */
const draw = (
  <Skin>
    <Group layout={rows({ gap: 4, align: 'center' })}>
      <Part is="CostLine" id="costLine" />
      <Button id="drawBtn" kind="primary" />
    </Group>
    <Group id="tagGroup" right={-8} top={18} touchEnabled={false} touchChildren={false}>
      <Rectangle fill radius={9} color={0xc9503c} />
      <Label id="tagLab" style="text" size={14} bold left={7} right={7} top={1} />
    </Group>
  </Skin>
);

/** The light stands around the prize, and over its own border. */
const prize = (
  <Skin width={62} height={62}>
    <Part is="GoodsItemView" id="item" fill />
    <Group id="litImg" fill touchEnabled={false} touchChildren={false} visible={false}>
      <Rectangle
        left={-6}
        right={-6}
        top={-6}
        bottom={-6}
        radius={14}
        lineColor={familyColor.accent}
        lineWidth={8}
        lineAlpha={0.45}
      />
      <Rectangle left={-2} right={-2} top={-2} bottom={-2} radius={10} lineColor={0xfff6d8} lineWidth={4} />
    </Group>
    <Image
      id="goneImg"
      source="icons/sign/check.png"
      width={30}
      height={30}
      horizontalCenter={0}
      verticalCenter={0}
      visible={false}
      touchEnabled={false}
    />
  </Skin>
);

/**
 * The group has no size and sits in the middle, so turning it turns everything about the wheel's
 * centre. The plates are set off by half their size for that reason, 64 by -32 and 38 by -19.
 * Unturned, the tip points straight up.
 */
const wheel = (
  <Skin>
    <Group id="pointer" horizontalCenter={0} verticalCenter={0} width={0} height={0}>
      <Path d="M-18 -20 L0 -84 L18 -20 Z" color={0xd9432f} lineColor={0xfff1d0} lineWidth={3} />
      <RoundPlate size={64} x={-32} y={-32} />
      <Rectangle
        x={-19}
        y={-19}
        width={38}
        height={38}
        radius={19}
        color={0xf6d583}
        colorTo={0xa8741f}
        lineColor={0x6b4a14}
        lineWidth={2}
      />
    </Group>
  </Skin>
);

/**
 * Five columns take 5 * 80 + 4 * 4 = 416 of the 452. Three rows fit into the 400 before it
 * scrolls, a fourth doesn't.
 */
const won = (
  <Popup titleKey="prizes_won" width={452} close={false}>
    <Scroller maxHeight={400} horizontal="off">
      <List
        id="goodsList"
        itemRenderer="WonItem"
        layout={tiles({ columns: 5, gap: 4, align: 'center', padding: { top: 8, bottom: 4 } })}
      />
    </Scroller>
    <Button id="okBtn" kind="primary" labelKey="7" width={220} />
  </Popup>
);

/**
 * The name starts 4 below the 62 of the item, which leaves 38 for its two lines.
 */
const wonItem = (
  <Skin width={80} height={104}>
    <Part is="GoodsItemView" id="item" width={62} height={62} horizontalCenter={0} />
    <Label id="nameLab" style="text" size={14} width={80} textAlign="center" top={66} maxLines={2} />
  </Skin>
);

/**
 * The dark ground reaches far past the skin on all sides, 496 + 2 * 600 = 1696 wide and 880 + 2 *
 * 400 = 1680 high, so that it also covers screens of other proportions.
 */
const flight = (
  <Skin width={496} height={880}>
    <Rectangle
      id="maskImg"
      left={-600}
      right={-600}
      top={-400}
      bottom={-400}
      color={0x0c0814}
      fillAlpha={0.82}
    />
    <Group id="cardGroup" x={212} y={380} touchChildren={false} />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  PointerWheel: wheel,
  PrizeCell: prize,
  CardDrawEffect: flight,
  TreasureResultFrame: won,
  WonItem: wonItem,
  LuckDrawCard: luckDraw,
  PrizeCard: prizeCard,
  RewardCards: cards,
  WonRecords: records,
  DrawButton: draw,
};
