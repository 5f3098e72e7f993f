import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { FairyQuaItem } from './FairyQuaItem.ts';

/** The one quality whose items merge by themselves. */
export class FairyAutoQualItem extends FairyQuaItem {
  protected override isTicked(quality: number): boolean {
    return !!App.fairyManager.quaDic2[quality];
  }

  protected override tick(quality: number, ticked: boolean): void {
    const { fairyManager } = App;
    // The items of the one before lose their marks with it.
    for (const before of Object.keys(fairyManager.quaDic2))
      fairyManager.deleteGoodsInfoBuQua2(Number(before));
    if (ticked) fairyManager.setGoodsInfoBuyQua2(quality);
    else fairyManager.deleteGoodsInfoBuQua2(quality);
    fairyManager.quaDic2 = { [quality]: ticked };
    DispatcherManager.dispatch(GEvent.FAIRY_AUTO_QUE);
  }
}
