/*
 * Sets up a ranking board once and leaves it callbacks that read the ranking record anew at each
 * call.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { placeNeeds } from '#activities/draws/placeNeeds';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import type { RankBoard } from '#widgets/goals/RankBoard';
import { LUCK_RANK } from './activities.ts';

/** Who has drawn most luck, and what the places bring. */
export class GodLuckRankView extends ActivityPage {
  declare board: RankBoard;
  private isAsked = false;

  protected override draw({ bagList }: FunnyVo): void {
    // A later record does not set the board up again. The number of places therefore stays as the
    // first record had it.
    if (this.isAsked) return;
    this.isAsked = true;
    this.board.show(LUCK_RANK, {
      general: true,
      places: bagList.length,
      value: (score) => Language.getString('511', score),
      // Places count from 1 and bags from 0: place 1 reads bag 0. A place without a bag has no
      // goods.
      goods: (place) => App.funny.godLuckRankVo?.bagList[place - 1]?.getGoods() ?? [],
      ...placeNeeds(() => App.funny.godLuckRankVo?.bagList ?? []),
    });
  }
}
