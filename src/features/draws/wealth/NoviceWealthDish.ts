/*
 * Teaches a new player the draw: it points to the dish in the top bar, and the window then moves
 * the steps on when it opens, after a draw and when it closes.
 */
import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { Lesson, type Steps } from '#guide/Lesson';
import { TopToolsBar } from '#hud/top/TopToolsBar';

/** To the dish, and out again after a draw. */
export class NoviceWealthDish extends Lesson {
  protected override report = GuideConst.TYPE_WEALTHDISH;
  protected override steps: Steps = {
    [GuideConst.STEP_1]: { text: 'guid7', missing: 'end' },
    [GuideConst.STEP_2]: { text: 'guid7', missing: 'end', tap: () => this.closeHop(UIConst.WEALTH_DISH) },
    [GuideConst.STEP_3]: 'end',
  };

  override next(): void {
    if (App.wealthDish.isplayingTenEffect) return;
    const bar = TopToolsBar.instance;
    // The button is looked up inside the callback, so not before the top bar has been revealed.
    this.revealTopBar(() =>
      this.point(bar.getBtnByType(TopButtonType.WEALTH_DISH), { on: bar, direction: 'up', text: 'guid7' }),
    );
  }
}
