import { App } from '#core/App';
import { PopUI } from '#widgets/base/PopUI';
import type { ShopShelf } from '#widgets/shop/ShopShelf';
import { FLAME_WARES } from './scene.ts';

/** What makes flames stronger, for those who climb their tower. */
export class AnimalsTowerBuyPopUi extends PopUI {
  declare shelf: ShopShelf;

  override initData(): void {
    this.shelf.show(FLAME_WARES.flatMap((id) => App.shop.getShopGoodsByShopId(id) ?? []));
  }
}
