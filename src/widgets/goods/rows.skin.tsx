/*
 * Lays out cells for goods in three forms: alone on a card, with the name below, and as a wide
 * card with a box to tick. Parts are found by id, so the ids belong to the renderers that use
 * them.
 */
import { CheckBox, Label, Part, Skin, type SkinData } from '#engine/skin/parts';
import { Card } from '#widgets/look/index';
import { CELL_SIZE } from './qualityBorders.ts';

const onCard = (
  <Skin width={78} height={78}>
    <Card fill />
    <Part is="GoodsItemView" id="iconview" horizontalCenter={0} verticalCenter={0} />
  </Skin>
);

/** The cell with the goods' name under it, in up to three lines. */
const named = (cell: string, name: string) => (
  <Skin width={88} height={118}>
    <Part is="BaseItemView" id={cell} horizontalCenter={0} top={4} />
    <Label
      id={name}
      style="text"
      size={14}
      left={0}
      right={0}
      top={CELL_SIZE + 8}
      textAlign="center"
      lineSpacing={-2}
      maxLines={3}
    />
  </Skin>
);

/**
 * The name gets 204 - 76 - 4 = 124 of the width and stops after two lines, which keeps it above
 * the box in the lower corner.
 */
const picked = (
  <Skin width={204} height={78}>
    <Card fill />
    <Part is="GoodsItemView" id="item" left={8} verticalCenter={0} />
    <Label id="nameLab" style="text" size={15} left={76} right={4} top={8} maxLines={2} />
    <CheckBox id="pickBox" right={8} bottom={6} />
  </Skin>
);

/**
 * Two renderers share the layout of `named` but call its parts by different ids, hence the
 * arguments.
 */
export const skins: Record<string, SkinData> = {
  ItemRendererSkin: onCard,
  PickCell: picked,
  GoodsNameRenderer: named('item', 'nameTxt'),
  RewardsGoodsItem: named('baseItemView', 'goodsName'),
};
