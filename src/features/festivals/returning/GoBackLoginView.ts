import { App } from '#core/App';
import { later } from '#core/time/later';
import type { Scroller } from '#engine';
import { GoBackPage, numbers } from './GoBackPage.ts';

/** How high a day is, and how many stand above today's. */
const ROW = 88;
const ABOVE = 3;

/** Each day lights a lantern on the way home. */
export class GoBackLoginView extends GoBackPage<number> {
  declare itemScroller: Scroller;

  protected override get items(): number[] {
    return numbers(App.goback.getGoBackConfig[0]);
  }

  override initData(): void {
    super.initData();
    later(this, 0, () => {
      const { itemScroller: scroller, stage } = this;
      stage?.layoutNow();
      const today = (App.goback.gobackVo.days - 1 - ABOVE) * ROW;
      scroller.scrollV = Math.min(Math.max(today, 0), scroller.maxScrollV);
    });
  }
}
