/*
 * Fills the ranking board with couples, valued by their power, and words the player's own standing
 * beneath the shared board logic.
 */
import { Language } from '#core/text/Language';
import { BaseUI } from '#widgets/base/BaseUI';
import { asPower, type RankBoard } from '#widgets/goals/RankBoard';
import { COUPLE_RANK } from './rules.ts';

/** Whom the wall has brought together, the strongest first. */
export class CpWallRankView extends BaseUI {
  declare board: RankBoard;

  override initData(): void {
    this.board.show(COUPLE_RANK, {
      value: asPower,
      // A missing place or 0 gets the text for singles.
      own: (place) => (place ? Language.getString('wall_place', place) : Language.getString('wall_no_place')),
    });
  }
}
