/*
 * Fills the rank board when the first record is drawn and leaves it alone on later draws. Goods
 * and needs are handed over as functions, which look up the bags through `places` when they are
 * called.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { placeNeeds } from '#activities/draws/placeNeeds';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import type { RankBoard } from '#widgets/goals/RankBoard';
import { willowRank, YOKA_RANK } from './activities.ts';

/** Who has drawn most, what the places bring, and what the next one asks for. */
export class YokaRankView extends ActivityPage {
  declare board: RankBoard;
  private isAsked = false;

  protected override draw({ bagList }: FunnyVo): void {
    if (this.isAsked) return;
    this.isAsked = true;
    this.board.show(YOKA_RANK, {
      general: true,
      places: bagList.length,
      value: (score) => Language.getString('511', score),
      // Places count from 1 and bags from 0, so place 3 takes bag 2. A place without a bag shows
      // no goods.
      goods: (place) => this.places[place - 1]?.getGoods() ?? [],
      ownScore: true,
      ...placeNeeds(() => this.places),
    });
  }

  private get places() {
    return App.funny.yokaList[willowRank.type]?.bagList ?? [];
  }
}
