import { passes } from '#core/gates/passes';
import { conditionGate } from '#core/shop/gates';
import { GEvent } from '#core/tables/GEvent';
import { ShopItemRenderer } from '#widgets/shop/ShopItemRenderer';

/** Goods of the VIP shop. Some need more than a VIP grade, and then nobody asks how many. */
export class VipShopItemRenderer extends ShopItemRenderer {
  override initEvent(): void {
    super.initEvent();
    this.listen(
      [GEvent.LEVEL_CHANGE, GEvent.REVOLVELIFE_UPDATE, GEvent.TURNUP_GRADE_UPDATE],
      this.dataChanged,
    );
  }

  protected override __clickItemHandler(): void {
    if (this.data && passes(conditionGate(this.data))) super.__clickItemHandler();
  }
}
