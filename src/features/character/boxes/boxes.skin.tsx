/*
 * Lays out the three popups and the warehouse page, and exports them under the names of their
 * views. The ids are the link to the code: each view declares fields of the same names and fills,
 * shows or hides them, so an id can't be renamed on one side alone. The box and mystery popups
 * share the goods tiles, and both sides of the warehouse come from one function.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { CELL_SIZE } from '#widgets/goods/qualityBorders';
import { Card, Popup } from '#widgets/look/index';

/**
 * The content is 32 narrower than its popup of 452. The description takes 420 - 88 = 332, which
 * fits into the 336 to the right of the icon.
 */
const WIDTH = 420;
const GAP = 10;

/** Goods to tick, in pairs. */
const choices = tiles({ columns: 2, gap: GAP });

/**
 * The card holds both lists, of which the frame shows one: the preview, or the cells to choose
 * from.
 */
const box = (
  <Popup width={452}>
    <Group width={WIDTH} height={78}>
      <Part is="GoodsItemView" id="goodsItem" left={2} verticalCenter={0} />
      <Group left={84} right={0} verticalCenter={0} layout={rows({ gap: 4 })}>
        <Label id="ownedLab" style="quiet" />
        <Label id="descLab" style="text" width={WIDTH - 88} lineSpacing={2} />
      </Group>
    </Group>
    <Card id="contentCard" width={WIDTH} padding={[4, 12]} layout={rows({ gap: GAP, align: 'center' })}>
      <Label textKey="boxes_content" style="gold" />
      <List id="previewList" itemRenderer="GoodsItemRenderer" layout={tiles({ columns: 5, gap: GAP })} />
      <List id="choiceList" layout={tiles({ columns: 2, gap: 4 })} />
    </Card>
    <Label id="condLab" style="text" />
    <Group id="costGroup" layout={columns({ gap: 6, align: 'middle' })}>
      <Part is="ImageIcon" id="costIcon" width={24} height={24} />
      <Label id="costLab" style="text" />
    </Group>
    <Part is="CountPicker" id="countPicker" />
    <Button id="useBtn" labelKey="boxes_open" kind="main" width={260} />
    <Part is="SellView" id="sellView" />
    <Group id="sourceGroup" layout={rows({ gap: 6, align: 'center' })}>
      <Label textKey="417" style="gold" />
      <Label id="sourceLab" style="quiet" />
      <Group id="wayGroup" layout={rows({ gap: 4 })} />
    </Group>
  </Popup>
);

/**
 * The list names no renderer because the frame sets its own in initView. The label of the button
 * is replaced there too, as nothing is chosen yet.
 */
const mystery = (
  <Popup width={452} titleKey="boxes_mystery">
    <Label textKey="mysteryBoxTips" style="text" />
    <List id="choiceList" layout={choices} />
    <Button id="useBtn" labelKey="104" kind="main" width={260} />
  </Popup>
);

/**
 * The head of 72 sits in the middle of 92, which leaves 10 on each side. The frame comes after it
 * so that it lies on top.
 */
const redBag = (
  <Popup family="festival" titleKey="boxes_red_bag">
    <Group width={92} height={92}>
      <Part is="ImageIcon" id="headImg" width={72} height={72} horizontalCenter={0} verticalCenter={0} />
      <Part is="ImageIcon" id="frameImg" fill />
    </Group>
    <Label id="playerLab" style="heading" />
    <Card width={360} padding={[14, 12]} layout={rows({ gap: 6, align: 'center' })}>
      <Label id="nameLab" style="gold" size={20} />
      <Label id="amountLab" style="text" />
      <Label id="descLab" style="quiet" width={330} textAlign="center" />
    </Card>
    <Button id="sendBtn" labelKey="boxes_hand_out" kind="main" width={260} />
  </Popup>
);

const HALF = 214;
/**
 * Three cells need 10 more for their gaps besides the padding, and all of it has to fit into half
 * the page.
 */
const cells = tiles({
  columns: 3,
  columnWidth: CELL_SIZE,
  rowHeight: CELL_SIZE,
  gap: 5,
  padding: 2,
  virtual: true,
});

/**
 * The label keeps the top 26, and only the list below it scrolls.
 */
const side = (list: string, label: string, place: { left?: number; right?: number }) => (
  <Card width={HALF} top={0} bottom={0} {...place} padding={[6, 8]}>
    <Label id={label} style="gold" horizontalCenter={0} top={0} />
    <Scroller left={0} right={0} top={26} bottom={0} horizontal="off">
      <List id={list} layout={cells} />
    </Scroller>
  </Card>
);

const warehouse = (
  <Skin>
    {side('houseList', 'houseLab', { left: 0 })}
    {side('itemList', 'itemLab', { right: 0 })}
  </Skin>
);

export const skins: Record<string, SkinData> = {
  TreasureBoxFrame: box,
  MysteryBoxFrame: mystery,
  RedBagFrame: redBag,
  WarHouseView: warehouse,
};
