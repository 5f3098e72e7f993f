import { ActivityFrame } from '#activities/ActivityFrame';
import { App } from '#core/App';
import type { Tab } from '#widgets/base/tabs';
import { flashSale, flashSale2 } from './activities.ts';

/** Packs for what is recharged within a few hours. */
export class FlashSaleFrame extends ActivityFrame {
  protected override readonly activities = [flashSale, flashSale2];

  protected override tabShown(tab: Tab): void {
    super.tabShown(tab);
    App.funny.flashSaleVo = this.recordOf(tab) ?? null;
  }
}
