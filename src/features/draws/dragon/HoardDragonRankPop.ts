import { placeNeeds } from '#activities/draws/placeNeeds';
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { PopUI } from '#widgets/base/PopUI';
import type { RankBoard } from '#widgets/goals/RankBoard';
import { DRAGON_RANK, hoardDragon } from './activities.ts';

/** Who has lit most balls. The bags behind the first one are what the places bring. */
export class HoardDragonRankPop extends PopUI {
  declare board: RankBoard;

  override initData(): void {
    const bags = App.funny.running(hoardDragon)[0]?.bagList.slice(1) ?? [];
    this.board.show(DRAGON_RANK, {
      general: true,
      places: bags.length,
      value: (score) => Language.getString('511', score),
      goods: (place) => bags[place - 1]?.getGoods() ?? [],
      ...placeNeeds(() => bags),
    });
  }
}
