/*
 * Guide lesson that leads the player to the tower, driven by a table of steps and by next(), which
 * decides where the arrow belongs.
 */
import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { Lesson, type Steps } from '#guide/Lesson';
import { isFree } from '#guide/turnTask';
import { RightToolsBar } from '#hud/side/RightToolsBar';

/** To the first floor of the demons' tower. */
export class NoviceDemonTower extends Lesson {
  protected override report = GuideConst.TYPE_DEMON_TOWER;
  protected override steps: Steps = {
    [GuideConst.STEP_2]: { direction: '' },
    [GuideConst.STEP_3]: 'end',
    [GuideConst.STEP_4]: 'hide',
    [GuideConst.STEP_5]: { direction: '', tap: 'end' },
  };

  /**
   * Points at the boss button if there is one and isFree() agrees. Otherwise the arrow goes,
   * except while the campaign screen is open, where STEP_5 points at the tower's challenge button.
   */
  override next(): void {
    const { bossBtn } = RightToolsBar.instance;
    if (bossBtn && isFree())
      this.point(bossBtn, { on: RightToolsBar.instance, direction: 'right', text: 'guid17' });
    else if (!App.ui.getUIById(UIConst.CAMPAIGN)) NoviceArrowManager.instance.dispose();
  }
}
