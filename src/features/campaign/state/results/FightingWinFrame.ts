import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GuideConst } from '#core/tables/GuideConst';
import { Language } from '#core/text/Language';
import { ResultFrame } from '#widgets/results/ResultFrame';

/** The end of a fight that was won. */
export class FightingWinFrame extends ResultFrame {
  /** With `home` it takes the player off the map when it closes; otherwise the caller does. */
  static openFightWinFrame(goods: readonly GoodsInfo[], home = false): void {
    App.ui.popup(null, FightingWinFrame, {
      title: Language.getString('fight_won'),
      won: true,
      goods,
      next: home ? () => App.scene.resultsReturn() : undefined,
    });
  }

  override show(): void {
    super.show();
    App.guide.execute(GuideConst.TYPE_FIGHTING_WIN);
  }
}
