import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import type { Button, ToggleButton } from '#engine';
import { Doors } from '#hud/base/doors';
import { TabFrame } from '#widgets/base/TabFrame';

/** Where the character cultivates. The pages are tabs of the features that they belong to. */
export class TurnpAllFrame extends TabFrame {
  declare achievementBtn: Button;
  /** Made for its tab, if that is there. */
  declare revolveBtn: ToggleButton | undefined;

  override initEvent(): void {
    super.initEvent();
    new Doors(this, {
      achievementBtn: {
        art: 'turnup_json.trophy_png',
        open: UIConst.ACHIEVEMENT,
        dot: 'checkAchievementPoint',
        events: [GEvent.ACHIEVEMENT_INFO, GEvent.TASK_ACHIEVEMENT_UPDATE],
      },
    });
  }

  override initData(): void {
    super.initData();
    const { TYPE_REINCARNATE, STEP_1 } = GuideConst;
    if (this.revolveBtn) App.guide.execute(TYPE_REINCARNATE, STEP_1, this.revolveBtn);
  }
}
