import type { GoodsInfo } from '#core/data/GoodsInfo';
import { registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';

/** A place of a mount's harness: the piece that it wears there, with its details, or the sign of the place. */
export class TenMountEquipItem extends BaseItemRenderer<GoodsInfo | undefined> {
  declare itemView: GoodsItemView;
  declare _typeIcon: ImageIcon;
  /** From 1 on. */
  equipType = 0;

  override initData(): void {
    this._typeIcon.source = this.equipType ? `icons/looks/harness_${this.equipType}.png` : null;
    this.dataChanged();
  }

  override dataChanged(): void {
    if (!this.initFinish) return;
    this.itemView.data = this.data;
    showPart(this.itemView, !!this.data);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    TenMountEquipItem: TenMountEquipItem;
  }
}

registerPart('TenMountEquipItem', TenMountEquipItem);
