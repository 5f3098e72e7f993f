/*
 * Shows the rank list of the egg smashers, tied to the egg activity by its type number.
 */
import type { DrawRankView } from '#activities/draws/DrawRankView';
import { RankType } from '#core/tables/RankType';
import { PopUI } from '#widgets/base/PopUI';
import { goldEggs } from './activities.ts';

/** Who has smashed most. */
export class GoldEggsRankPop extends PopUI {
  declare rankView: DrawRankView;

  override initData(): void {
    this.rankView.show({ rank: RankType.GOLD_EGG_RANK, limit: goldEggs.type });
  }
}
