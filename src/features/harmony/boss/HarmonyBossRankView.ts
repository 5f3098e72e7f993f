import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import type { RankBoard } from '#widgets/goals/RankBoard';
import { HarmonyRank } from './rules.ts';

/** The damage of this day. */
export class HarmonyBossRankView extends BaseUI {
  declare board: RankBoard;
  protected readonly ranking: string = HarmonyRank.PERSONS;

  override initData(): void {
    // The wings of the first one leave the tabs free.
    setScene(this, { scale: 0.75 });
    this.board.show(this.ranking);
  }
}

export class HarmonyFamilyRankView extends HarmonyBossRankView {
  protected override readonly ranking = HarmonyRank.FAMILIES;
}
