/*
 * Shows a ranking board for the list that `ranking` names, with values written as damage; the
 * family page runs the same initData and differs in that field alone.
 */
import { BaseUI } from '#widgets/base/BaseUI';
import { asDamage, type RankBoard } from '#widgets/goals/RankBoard';
import { HarmonyRank } from './rules.ts';

/** The damage of this day. */
export class HarmonyBossRankView extends BaseUI {
  declare board: RankBoard;
  protected readonly ranking: string = HarmonyRank.PERSONS;

  override initData(): void {
    this.board.show(this.ranking, { value: asDamage });
  }
}

export class HarmonyFamilyRankView extends HarmonyBossRankView {
  protected override readonly ranking = HarmonyRank.FAMILIES;
}
