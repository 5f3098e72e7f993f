/*
 * Waits a moment after a screen has named its target, then points at it on the top layer with the
 * words that came along. A tap or the second step ends the lesson.
 */
import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import type { DisplayObject } from '#engine';
import { Lesson, type Steps } from '#guide/Lesson';

const LIST_STANDS = 50;

/** Points at whatever a screen names, with the words that it brings. */
export class NoviceSpecificObj extends Lesson {
  protected override report = GuideConst.TYPE_SPECIFIC_GUIDE;
  protected override steps: Steps = {
    [GuideConst.STEP_1]: (target?: DisplayObject, words?: string) => {
      if (!target) this.dispose();
      this.later(LIST_STANDS, () => this.point(target, { on: App.layer.topLayer, words, tap: 'end' }));
    },
    [GuideConst.STEP_2]: 'end',
  };
}
