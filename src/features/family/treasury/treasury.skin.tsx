/*
 * The looks of the treasury tab and the welfare popup. The ids must match the fields that the two
 * view classes declare, since the classes reach their parts by these names.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, Popup, Showcase } from '#widgets/look/index';

/**
 * The showcase on top is filled by `setScene`. The task list fills the height below 316 and
 * scrolls only up and down.
 */
const view = (
  <Skin>
    <Showcase family="clan" view="dusk-pagoda-stones-treasury" height={214} />
    <Group left={0} right={0} top={226} height={44}>
      <Label id="offerLab" style="text" left={4} verticalCenter={0} maxLines={1} shrinks maxWidth={270} />
      <Button
        id="shopBtn"
        kind="small"
        labelKey="family_to_shop"
        right={0}
        verticalCenter={0}
        minWidth={140}
      />
    </Group>
    <Label textKey="family_today" style="heading" size={22} left={4} top={284} />
    <Scroller left={0} right={0} top={316} bottom={0} horizontal="off">
      <List id="taskList" itemRenderer="FamilyTaskItem" layout={rows({ gap: 8, align: 'center' })} />
    </Scroller>
  </Skin>
);

/**
 * `getBtn` and `getImg` are both laid out here, and the view shows one of them at a time.
 */
const welfare = (
  <Popup titleKey="family_welfare">
    <Image source="relic/gift.png" width={120} height={120} />
    <Label textKey="family12" style="text" width={380} textAlign="center" />
    <Card width={260} padding={[20, 14]} layout={columns({ gap: 20, align: 'middle', justify: 'center' })}>
      <Part is="GoodsItemRenderer" id="goodsItem" />
      <Label id="countLab" style="number" size={26} />
    </Card>
    <Button id="getBtn" kind="main" labelKey="104" width={300} />
    <Label id="getImg" textKey="family_taken" style="heading" size={22} />
  </Popup>
);

/**
 * Keyed by the class names of the views.
 */
export const skins: Record<string, SkinData> = { FamilyTreasuryView: view, FamilyWelfareView: welfare };
