import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { GoodsItemRenderer } from '#widgets/goods/GoodsItemRenderer';
import { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { bonusOn, STAR } from './rules.ts';

/** Goods that the relic has left. Stars are shown with what comes on top of them. */
export class SouthRelicGoodItemView extends GoodsItemView {
  override initData(): void {
    const { tid = 0, count = 0 } = this.data ?? {};
    const bonus = tid === STAR ? bonusOn(count, App.southRelic.starAddPer) : 0;
    this.specialNumTxt = bonus ? Language.getString('southrelic46', count, bonus) : '';
    super.initData();
  }
}

export class SouthRelicGoodItemRenderer extends GoodsItemRenderer {}
