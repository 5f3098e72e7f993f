/*
 * Hands the shared rank board the same ranking that TeamCopyFrame turns into a podium, writing
 * each score as a wave.
 */
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { PopUI } from '#widgets/base/PopUI';
import type { RankBoard } from '#widgets/goals/RankBoard';

/** Who has come how far through the waves. */
export class TeamCopyRankFrame extends PopUI {
  declare board: RankBoard;

  override initData(): void {
    this.board.show(RankType.team_ymg_pass, { value: (pass) => Language.getString('team_wave', pass) });
  }
}
