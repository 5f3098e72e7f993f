/*
 * Points arrows at the buttons that lead a new player to the bosses of tales. next() marks the
 * boss button of the side bar while the player is free, and clears the arrows otherwise. The steps
 * take over once a page hands in a button, and lead() draws nothing unless a turn task is running.
 */
import { GuideConst } from '#core/tables/GuideConst';
import type { DisplayObject } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { type Arrow, Lesson, type Steps } from '#guide/Lesson';
import { hasTurnTask, isFree } from '#guide/turnTask';
import { RightToolsBar } from '#hud/side/RightToolsBar';

/** To the bosses of tales, as long as the realm's task has something to do. */
export class NoviceBossMulti extends Lesson {
  protected override report = GuideConst.TYPE_BOSS_MULTI;
  protected override steps: Steps = {
    [GuideConst.STEP_1]: (button?: DisplayObject) => this.lead(button),
    [GuideConst.STEP_2]: (button?: DisplayObject) => this.lead(button, { tap: 'end' }),
    [GuideConst.STEP_3]: 'end',
    [GuideConst.STEP_4]: 'hide',
  };

  override next(): void {
    const { mulBossBtn } = RightToolsBar.instance;
    if (mulBossBtn && isFree())
      this.point(mulBossBtn, { on: RightToolsBar.instance, direction: 'right', text: 'guid14' });
    else NoviceArrowManager.instance.dispose();
  }

  /**
   * Entries of arrow override the empty direction, so STEP_2 adds its tap and keeps the rest.
   */
  private lead(button: DisplayObject | undefined, arrow: Arrow = {}): void {
    if (hasTurnTask()) this.point(button, { direction: '', ...arrow });
  }
}
