/*
 * Guides a new player from the boss button of the side bar to the climb. The base class runs the
 * lesson; here stand its entry, its steps and the look of its arrow.
 */
import { GuideConst } from '#core/tables/GuideConst';
import type { DisplayObject } from '#engine';
import { type Arrow, type Entry, Lesson, type Steps } from '#guide/Lesson';
import { RightToolsBar } from '#hud/side/RightToolsBar';

/** To the first level of the climb. */
export class NoviceFairySuit extends Lesson {
  protected override report = GuideConst.FAIRY_SUIT;
  protected override look: Arrow = { masked: true, text: 'guid66' };
  /**
   * A function, so the bar is looked up when asked for, not when the lesson is made.
   */
  protected override entry: Entry = { at: () => RightToolsBar.instance.bossBtn, text: 'guid65' };
  protected override steps: Steps = {
    [GuideConst.STEP_1]: (_tabs?: DisplayObject, tab?: DisplayObject) => this.point(tab, { text: 'guid65' }),
    [GuideConst.STEP_2]: {},
    [GuideConst.STEP_3]: { tap: 'end' },
  };
}
