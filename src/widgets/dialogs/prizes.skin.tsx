/*
 * Lays out two reward popups that share the chest picture and the list of goods. AwardFrame only
 * shows them, while BoxFrame adds getBtn, the button that claims. The ids are the names by which
 * code reaches the parts, as the tests do with getBtn.
 */
import { Button, Image, Label, List, type SkinData, tiles } from '#engine/skin/parts';
import { Popup } from '#widgets/look/index';

const goods = (
  <List
    id="goodsList"
    itemRenderer="GoodsItemRenderer"
    layout={tiles({ columns: 5, gap: 12, align: 'center' })}
  />
);
const chest = <Image id="getImg" source="core_json.award_box_png" width={72} height={72} />;

const award = (
  <Popup titleKey="107" width={435}>
    {chest}
    <Label id="descLab" style="gold" />
    {goods}
    <Label id="alertLab" textKey="funny39" style="quiet" />
  </Popup>
);

const box = (
  <Popup titleKey="107" width={435}>
    {chest}
    <Label id="descLab2" style="gold" />
    {goods}
    <Label id="bottomDescLab" textKey="funny39" style="quiet" />
    <Button id="getBtn" labelKey="104" kind="primary" />
  </Popup>
);

export const skins: Record<string, SkinData> = { AwardFrame: award, BoxFrame: box };
