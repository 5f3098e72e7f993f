/*
 * A popup that hands the ranking of the eggs to its rank view, with the cradle's activity type as
 * the limit.
 */
import type { DrawRankView } from '#activities/draws/DrawRankView';
import { RankType } from '#core/tables/RankType';
import { PopUI } from '#widgets/base/PopUI';
import { cradle } from './activities.ts';

/** Whose egg has grown most. */
export class LuckyEggRankPopui extends PopUI {
  declare rankView: DrawRankView;

  override initData(): void {
    this.rankView.show({ rank: RankType.LUCKY_EGGS_RANK, limit: cradle.type });
  }
}
