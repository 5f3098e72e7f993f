/*
 * Pop-up with the tower's ranking; RankBoard does the listing and is told here how many places to
 * show and how to word a floor.
 */
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { PopUI } from '#widgets/base/PopUI';
import type { RankBoard } from '#widgets/goals/RankBoard';

const SHOWN = 20;

/** Who has climbed highest. */
export class DemonRankFrame extends PopUI {
  declare board: RankBoard;

  override initData(): void {
    this.board.show(RankType.rank_demonsupTower, {
      places: SHOWN,
      value: (floor) => Language.getString('demonsuptower20', floor),
    });
  }
}
