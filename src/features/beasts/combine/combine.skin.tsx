/*
 * Lays out two popups for combining cards and the cell that their lists repeat. Both popups get
 * their list from `cards`, which names CardSelectItem as its renderer, and the ids in that cell's
 * skin are the fields that the renderer fills. The sizes at the top tie the parts together, so a
 * change to one of them moves the columns, the slots and the labels.
 */
import {
  Button,
  CheckBox,
  columns,
  Group,
  Label,
  List,
  Part,
  type PartData,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { CardGround, Empty, Popup, Showcase, Strip } from '#widgets/look/index';

const ROOM = 412;
const SLOT = { width: 96, height: 124 } as const;
/**
 * Four cards fill ROOM exactly: 4 * 96, three gaps of 8 and a padding of 2 on both sides make 412.
 * A wider card needs another gap or fewer columns.
 */
const CARD = { width: 96, height: 104 } as const;

/** Where a card is laid down. */
const Slot = ({ view, button, left }: { view: string; button: string; left: number }): PartData => (
  <Group left={left} top={26} {...SLOT}>
    <Rectangle fill radius={10} color={0x1d1719} fillAlpha={0.62} lineColor={0xf9c98e} lineWidth={2} />
    <Label text="+" style="title" size={40} horizontalCenter={0} verticalCenter={0} alpha={0.5} />
    <Part is="SubjectView" id={view} x={SLOT.width / 2} y={SLOT.height - 16} tall={92} />
    <Button id={button} kind="bare" fill />
  </Group>
);

/**
 * The height is a limit for whole rows: two take 2 * 104 + 8 + 4 = 220 of the 222 in the first
 * popup, three take 332 of the 336 in the second.
 */
const cards = (height: number): PartData => (
  <Scroller width={ROOM} maxHeight={height} horizontal="off">
    <List
      id="cardList"
      itemRenderer="CardSelectItem"
      layout={tiles({ columns: 4, gap: 8, padding: 2, virtual: true })}
    />
  </Scroller>
);

/**
 * The right slot mirrors the left one: it starts at 412 - 96 - 18 = 298 and ends 18 before the
 * edge. The result comes after the furnace, so it is drawn in front of it.
 */
const combine = (
  <Popup titleKey="combine_title" width={440}>
    <Showcase family="forge" view="rocks-cards" width={ROOM} height={212}>
      <Slot view="leftView" button="leftBtn" left={18} />
      <Slot view="rightView" button="rightBtn" left={ROOM - SLOT.width - 18} />
      <Part is="SubjectView" relic="furnace" x={ROOM / 2} y={158} tall={120} />
      <Part is="SubjectView" id="resultView" x={ROOM / 2} y={134} tall={112} />
      <Group left={0} right={0} bottom={0} height={42} clipRadius={10} touchEnabled={false}>
        <Rectangle fill color={0x17100c} fillAlpha={0.72} />
        <Label
          id="resultLab"
          style="text"
          size={16}
          bold
          maxLines={1}
          shrinks
          maxWidth={ROOM - 24}
          horizontalCenter={0}
          verticalCenter={0}
        />
      </Group>
    </Showcase>
    <Group width={ROOM} layout={rows({})}>
      <Strip id="kindList" width={ROOM} />
      <Strip id="quaList" width={ROOM} />
    </Group>
    <Group width={ROOM} minHeight={120}>
      {cards(222)}
      <Empty textKey="combine_none" textAlign="center" lineSpacing={6} />
    </Group>
    <Group layout={columns({ gap: 12, align: 'middle' })}>
      <Button id="autoBtn" labelKey="combine_all" width={140} />
      <Button id="combineBtn" kind="main" width={248} />
    </Group>
  </Popup>
);

/**
 * Its `quaList` is a plain list that scrolls sideways, unlike the strip of that id in the other
 * popup.
 */
const automatic = (
  <Popup titleKey="combine_all" width={440}>
    <Scroller width={ROOM} height={44} vertical="off">
      <List id="quaList" itemRenderer="CardAutoQualItem" layout={columns({ gap: 8, padding: 2 })} />
    </Scroller>
    {cards(336)}
    <Label id="countLab" style="text" size={17} />
    <Button id="combineBtn" kind="main" labelKey="cards_combine" width={260} />
  </Popup>
);

/**
 * The name starts at 70 of 104, which leaves 34 for its two lines. The tick comes last, so that it
 * lies over the goods.
 */
const card = (
  <Skin width={CARD.width} height={CARD.height}>
    <CardGround />
    <Part is="BaseItemView" id="itemView" horizontalCenter={0} top={5} />
    <Label id="nameLab" style="text" size={14} left={3} right={3} top={70} textAlign="center" maxLines={2} />
    <CheckBox id="ckBox" width={30} right={0} top={0} />
  </Skin>
);

/**
 * The key of the cell must match the name in `registerPart` and in `itemRenderer`.
 */
export const skins: Record<string, SkinData> = {
  CardCombineView: combine,
  CardAutoPopui: automatic,
  CardSelectItem: card,
};
