/*
 * Builds the popup skin for using pills, from top to bottom: a card with the item and its texts,
 * the attribute text, whatever the caller passes in, and two buttons. The view's code finds the
 * parts by their ids, so an id can't change here alone.
 */
import { columns, Group, Label, Part, type PartChildren, rows, type SkinData } from '#engine/skin/parts';
import type { TextNames } from '#engine/ui/Label';
import { Card, Popup } from '../../look/index.ts';

/**
 * The row of buttons fills this width too, 118 + 14 + 260 = 392, so a change here needs new button
 * widths.
 */
const WIDTH = 392;

/** The look of a `PillView`; `children` stand under what the pills add. */
export function PillLook(titleKey: keyof TextNames, children?: PartChildren): SkinData {
  return (
    <Popup titleKey={titleKey}>
      <Card width={WIDTH} height={92}>
        <Part is="GoodsItemView" id="goodsItem" left={0} verticalCenter={0} />
        <Group left={78} right={0} verticalCenter={0} layout={rows({ gap: 5 })}>
          <Label id="nameTxt" style="heading" maxLines={1} />
          <Label id="descTxt" style="quiet" />
          <Group layout={columns({ gap: 18 })}>
            <Label id="useedTxt" style="text" />
            <Label id="haveTxt" style="text" />
          </Group>
        </Group>
      </Card>
      <Label id="attrsTxt" style="text" width={WIDTH} textAlign="center" lineSpacing={6} />
      {children}
      <Group layout={columns({ gap: 14 })}>
        <Part is="RaiseButton" id="useBtn" kind="plain" width={118} labelKey="imm6" />
        <Part is="RaiseButton" id="allUseBtn" kind="primary" width={260} labelKey="turnup011" />
      </Group>
    </Popup>
  );
}
