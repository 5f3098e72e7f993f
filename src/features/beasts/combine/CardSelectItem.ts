/*
 * Shows one entry of a card list as goods, name and tick. An empty object stands for an empty
 * place, and the cell then clears itself.
 */
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { type CheckBox, type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { BaseItemView } from '#widgets/goods/BaseItemView';
import type { CardEntry } from './CardCombineManager.ts';

/** A card to combine, or an empty place. */
export class CardSelectItem extends BaseItemRenderer<CardEntry | Record<string, never>> {
  declare itemView: BaseItemView;
  declare nameLab: Label;
  declare ckBox: CheckBox;

  override initView(): void {
    // The list takes the taps.
    this.ckBox.touchEnabled = false;
  }

  protected override draw(data: CardEntry | Record<string, never>): void {
    const { tid, isSelected } = data;
    // Without a tid there are no goods, so the name becomes '' and the tick is hidden.
    const goods = tid ? Object.assign(GObj.create(GoodsInfo), { tid }) : null;
    this.itemView.data = goods;
    this.nameLab.text = goods?.name ?? '';
    this.ckBox.visible = !!tid;
    // Either the entry's own flag or the list's selection is enough for a tick.
    this.ckBox.selected = !!isSelected || this.selected;
  }

  /**
   * The tick depends on `selected`, so a changed selection has to refresh the cell.
   */
  override selectedChange(): void {
    this.dataChanged();
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    CardSelectItem: CardSelectItem;
  }
}

registerPart('CardSelectItem', CardSelectItem);
