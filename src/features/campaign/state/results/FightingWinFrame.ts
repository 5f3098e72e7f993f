import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GuideConst } from '#core/tables/GuideConst';
import { Language } from '#core/text/Language';
import { TaskBar } from '#hud/task/TaskBar';
import { ResultFrame } from '#widgets/results/ResultFrame';
import { afterReading } from './afterReading.ts';

/** Who runs from boss to boss by himself only wants a look at the goods. */
const IN_PASSING = 3;

const tellGuide = () => App.guide.execute(GuideConst.TYPE_FIGHTING_WIN);

/** The end of a fight that was won. */
export class FightingWinFrame extends ResultFrame {
  /** With `home` it takes the player off the map when it closes; otherwise the caller does. */
  static openFightWinFrame(goods: readonly GoodsInfo[], home = false): void {
    const next = home ? App.scene.wayHome() : () => {};
    const title = Language.getString('fight_won');
    const lead = () => {
      tellGuide();
      next();
    };
    afterReading({ title, next: lead }, () => {
      const seconds = TaskBar.instance.autoTaskSelected ? IN_PASSING : undefined;
      App.ui.popup(null, FightingWinFrame, { title, won: true, goods, seconds, next });
    });
  }

  override show(): void {
    super.show();
    tellGuide();
  }
}
