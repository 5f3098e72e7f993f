import { Language } from '#core/text/Language';
import { BaseUI } from '#widgets/base/BaseUI';
import type { RankBoard } from '#widgets/goals/RankBoard';

/** The couples of the server by the power of both together. */
export const COUPLE_RANK = 'couple_power_rank';

/** Whom the wall has brought together, the strongest first. */
export class CpWallRankView extends BaseUI {
  declare board: RankBoard;

  override initData(): void {
    this.board.show(COUPLE_RANK, {
      own: (place) => Language.getString(place ? 'wall_place' : 'wall_no_place', place),
    });
  }
}
