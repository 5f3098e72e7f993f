import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { FightingLoseFrame } from './FightingLoseFrame.ts';
import { toldInPassing } from './toldInPassing.ts';

/** The end of a fight that was lost and has brought something all the same. */
export class ResultsLoseFrame extends FightingLoseFrame {
  static openResultsLoseFrame(goods: readonly GoodsInfo[]): void {
    const result = FightingLoseFrame.result(goods);
    if (!toldInPassing(result.title, App.scene.wayHome())) App.ui.popup(null, ResultsLoseFrame, result);
  }
}
