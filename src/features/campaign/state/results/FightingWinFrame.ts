import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GuideConst } from '#core/tables/GuideConst';
import { Language } from '#core/text/Language';
import { TaskBar } from '#hud/task/TaskBar';
import { ResultFrame } from '#widgets/results/ResultFrame';

/** Who runs from boss to boss by himself only wants a look at the goods. */
const IN_PASSING = 3;

/** The end of a fight that was won. */
export class FightingWinFrame extends ResultFrame {
  /** With `home` it takes the player off the map when it closes; otherwise the caller does. */
  static openFightWinFrame(goods: readonly GoodsInfo[], home = false): void {
    App.ui.popup(null, FightingWinFrame, {
      title: Language.getString('fight_won'),
      won: true,
      goods,
      seconds: TaskBar.instance.autoTaskSelected ? IN_PASSING : undefined,
      next: home ? App.scene.wayHome() : undefined,
    });
  }

  override show(): void {
    super.show();
    App.guide.execute(GuideConst.TYPE_FIGHTING_WIN);
  }
}
