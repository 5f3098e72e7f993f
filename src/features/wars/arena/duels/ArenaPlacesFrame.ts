/*
 * Hands the board the arena's rank key, a format for the values and the text for the player's own
 * place, where a place of 0 or none reads as public042.
 */
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { PopUI } from '#widgets/base/PopUI';
import type { RankBoard } from '#widgets/goals/RankBoard';
import { ARENA_RANK } from '../rules.ts';

/** Who holds the first places of the arena. */
export class ArenaPlacesFrame extends PopUI {
  declare board: RankBoard;

  override initData(): void {
    this.board.show(ARENA_RANK, {
      heads: true,
      value: (cap) => NumberUtil.goodsCount(cap),
      own: (place) => Language.getString('rank0', place || Language.getString('public042')),
    });
  }
}
