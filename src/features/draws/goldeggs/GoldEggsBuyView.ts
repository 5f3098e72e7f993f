import { ActivityPage } from '#activities/ActivityPage';
import { App } from '#core/App';

/** Packs with hammers, one of them free. */
export class GoldEggsBuyView extends ActivityPage {
  override initData(): void {
    this.funnyData = App.funny.goldEggsBagVo;
  }
}
