import { ActivityPage } from '#activities/ActivityPage';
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
      goods: (place) => this.bagOf(place)?.getGoods() ?? [],
      ownScore: true,
      need: (place) => Language.getString('yoka_from', this.needOf(place)),
      next: (place, score) => {
        const next = place ? Math.max(1, place - 1) : bagList.length;
        const need = this.needOf(next);
        return score < need ? Language.getString('yoka7', next, need) : undefined;
      },
    });
  }

  private needOf(place: number): number {
    return this.bagOf(place)?.conditionList[0]?.p1 ?? 0;
  }

  private bagOf(place: number) {
    return App.funny.yokaList[willowRank.type]?.bagList[place - 1];
  }
}
