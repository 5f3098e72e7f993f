/*
 * Lays out the panel of commands, its two forms and their rows. The skins are exported under the
 * names of their classes, and the ids in them are the names of the fields that those classes
 * declare, so both have to change together.
 */
import {
  Button,
  Label,
  List,
  type PartData,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, InputField, Popup, RowList } from '#widgets/look/index';

const WIDTH = 400;
/**
 * Two cells and the gap fill the width: 2 × 195 + 10 = 400.
 */
const CELL = { width: 195, height: 46 };

const panel = (
  <Popup titleKey="chat_masters" width={436}>
    <Scroller width={WIDTH} minHeight={CELL.height} maxHeight={480} horizontal="off">
      <List id="orderList" layout={tiles({ columns: 2, gap: 10 })} />
    </Scroller>
  </Popup>
);

const order = (
  <Skin {...CELL}>
    <Button id="orderBtn" left={0} right={0} top={2} />
  </Skin>
);

/**
 * Both forms use this list and the button below, as the form with the search inherits the code
 * that fills and runs them.
 */
const inputs = <List id="inputList" layout={rows({ gap: 8 })} />;
const run = <Button id="sureBtn" kind="primary" labelKey="538" width={200} />;

const form = (
  <Popup width={436}>
    {inputs}
    {run}
  </Popup>
);

const goodsForm = (
  <Popup width={436}>
    <InputField id="searchLab" promptKey="gm_search" place={{ width: WIDTH }} />
    <RowList id="goodsList" gap={4} virtual width={WIDTH} height={260} emptyKey="list_empty" />
    {inputs}
    {run}
  </Popup>
);

/**
 * Starts at 150, clear of the name, which ends at 4 + 140 = 144.
 */
const value: PartData = (
  <InputField id="keyLab" maxChars={60} place={{ left: 150, right: 0, verticalCenter: 0 }} />
);

const input = (
  <Skin width={WIDTH} height={44}>
    <Label id="nameLab" style="text" left={4} width={140} maxLines={1} shrinks verticalCenter={0} />
    {value}
  </Skin>
);

/**
 * The name keeps 12 free on both sides: 12 + 376 + 12 = 400.
 */
const goods = (
  <Skin width={WIDTH} height={42}>
    <Card fill selectable />
    <Label id="nameLab" style="text" left={12} width={376} maxLines={1} shrinks verticalCenter={0} />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  GMOrderFrame: panel,
  GMOrderItem: order,
  GMOrderPopUi: form,
  GMOrderItemPopUi: goodsForm,
  GMOrderListItem: input,
  GMOrderGoodsItem: goods,
};
