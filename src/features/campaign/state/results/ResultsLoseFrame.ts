import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { afterReading } from './afterReading.ts';
import { FightingLoseFrame } from './FightingLoseFrame.ts';

/** The end of a fight that was lost and has brought something all the same. */
export class ResultsLoseFrame extends FightingLoseFrame {
  static openResultsLoseFrame(goods: readonly GoodsInfo[]): void {
    const result = FightingLoseFrame.result(goods);
    const next = App.scene.wayHome();
    afterReading({ ...result, next }, () => App.ui.popup(null, ResultsLoseFrame, result));
  }
}
