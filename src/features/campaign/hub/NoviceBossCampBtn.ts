/*
 * Leads the player by arrows from the boss button of the right toolbar to the button that starts a
 * copy; MaterialFrame runs step 2 with a row's button and step 3 as it closes.
 */
import { GuideConst } from '#core/tables/GuideConst';
import type { DisplayObject } from '#engine';
import { type Arrow, type Entry, Lesson, type Steps } from '#guide/Lesson';
import { RightToolsBar } from '#hud/side/RightToolsBar';

/** To the challenge of a material copy. @protocol */
export class NoviceBossCampBtn extends Lesson {
  protected override report = GuideConst.TYPE_BOSS_CAM;
  protected override entry: Entry = {
    at: () => RightToolsBar.instance.bossBtn,
    on: RightToolsBar.instance,
    direction: 'right',
    text: 'guid8',
  };
  protected override steps: Steps = {
    [GuideConst.STEP_1]: (tab?: DisplayObject) => this.pointAgain(tab),
    [GuideConst.STEP_2]: (challenge?: DisplayObject) => this.pointAgain(challenge, { tap: 'end' }),
    [GuideConst.STEP_3]: 'end',
    [GuideConst.STEP_4]: 'hide',
  };

  /**
   * The spread comes last, so whatever a step passes wins over the empty direction.
   */
  private pointAgain(target?: DisplayObject, arrow: Arrow = {}): void {
    this.visibleArrowView(true);
    this.point(target, { direction: '', ...arrow });
  }
}
