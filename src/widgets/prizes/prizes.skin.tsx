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
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { color, familyColor, Popup } from '../look/index.ts';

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

const records = (
  <Skin>
    <Group id="recordGroup" fill clip />
  </Skin>
);

const draw = (
  <Skin>
    <Group layout={rows({ gap: 4, align: 'center' })}>
      <Part is="CostLine" id="costLine" />
      <Button id="drawBtn" kind="gold" />
    </Group>
  </Skin>
);

export const skins: Record<string, SkinData> = {
  LuckDrawCard: luckDraw,
  PrizeCard: prizeCard,
  RewardCards: cards,
  WonRecords: records,
  DrawButton: draw,
};
