import { ActivityFrame } from '#activities/ActivityFrame';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import type { Tab } from '#widgets/base/tabs';
import { flashSale, flashSale2 } from './activities.ts';

/** Packs for what is recharged within a few hours. */
export class FlashSaleFrame extends ActivityFrame {
  protected override readonly activities = [flashSale, flashSale2];

  /** One that is over and only waits for claims comes last. */
  protected override get shown(): FunnyVo[] {
    return super.shown.sort((a, b) => Number(a.isExpired) - Number(b.isExpired));
  }

  protected override tabShown(tab: Tab): void {
    super.tabShown(tab);
    App.funny.flashSaleVo = this.recordOf(tab) ?? null;
  }
}
