/*
 * Shows the ranking of the moon, with the bags of the `fairyRank` activity as the prizes and needs
 * of its places. Without that record the board has no places.
 */
import { placeNeeds } from '#activities/draws/placeNeeds';
import { App } from '#core/App';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { PopUI } from '#widgets/base/PopUI';
import type { RankBoard } from '#widgets/goals/RankBoard';

/** Who has filled the moon of the fairies most, and what the places bring. */
export class PracticeFairyRankFrame extends PopUI {
  declare board: RankBoard;

  override initData(): void {
    const prizes = App.funny.fairyRankVo?.bagList ?? [];
    this.board.show(RankType.FAIRY_JADE_POOL, {
      places: prizes.length,
      value: (score) => Language.getString('soaring1', score),
      // Places count from 1 and the list from 0; a place without a bag shows no goods.
      goods: (place) => prizes[place - 1]?.getGoods() ?? [],
      ...placeNeeds(() => prizes),
    });
  }
}
