/*
 * Stacks the goods' picture, the purchase controls, a heading between two dividers and a list of
 * ways in one popup. OutputAlert shows or hides these blocks by their ids, and fills the empty
 * wayGroup with OutputItem rows when it opens.
 */
import { Button, columns, Group, Label, Part, rows } from '#engine/skin/parts';
import { Card, Divider, Popup } from '#widgets/look/index';

export default (
  <Popup>
    <Card id="goodsGroup" width={368} height={96}>
      <Part is="GoodsItemView" id="goodsItem" horizontalCenter={0} verticalCenter={0} />
    </Card>
    <Group id="buyGroup" layout={rows({ gap: 12, align: 'center' })}>
      <Part is="CountPicker" id="countPicker" />
      <Label id="tipLab" style="quiet" />
      <Button id="buyBtn" labelKey="shop6" kind="gold" />
    </Group>
    <Group id="wayTitleGroup" width={368} layout={columns({ gap: 12, align: 'middle' })}>
      <Divider percentWidth={50} />
      <Label id="wayTitleLab" textKey="skill033" style="gold" />
      <Divider percentWidth={50} />
    </Group>
    <Group id="wayGroup" layout={rows({ gap: 4 })} />
  </Popup>
);
