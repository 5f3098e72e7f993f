import type { DrawRankView } from '#activities/draws/DrawRankView';
import { RankType } from '#core/tables/RankType';
import { PopUI } from '#widgets/base/PopUI';

/** Who has drawn most in a draw. It opens with the id and the type of its activity. */
export class LuckyDrawRankFrame extends PopUI {
  declare rankView: DrawRankView;

  protected override draw(funnyId?: unknown, funnyType?: unknown): void {
    this.completeSkin();
    this.rankView.show({
      rank: RankType.lucky_turntable_rank,
      activity: Number(funnyId) || undefined,
      limit: Number(funnyType) || 0,
    });
  }
}
