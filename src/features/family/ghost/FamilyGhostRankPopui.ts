/*
 * Shows the ranking of families by giving the shared board two things: how to word a score, and
 * how to get the list. The board's `take` is called at once with what App.rank holds, and again
 * whenever an update names this ranking.
 */
import { App } from '#core/App';
import { keepNew } from '#core/ranks/askRank';
import type { RankKey } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { PopUI } from '#widgets/base/PopUI';
import type { RankBoard } from '#widgets/goals/RankBoard';
import { FamilyGhostMsgProxy } from './FamilyGhostMsgProxy.ts';
import { GhostRank } from './scene.ts';

/** The families by the bosses that they have beaten. */
export class FamilyGhostRankPopui extends PopUI {
  declare board: RankBoard;

  override initData(): void {
    this.board.show(GhostRank.FAMILIES, {
      value: (score) => Language.getString('ghost_beaten', score),
      ask: (view, type, take) => {
        const draw = () => {
          // Before the first answer this gives an empty list, with place and score undefined.
          const { rank = [], myrank, myscore } = App.rank.getGeneralRankByType(type) ?? {};
          take({ list: rank, place: myrank, score: myscore });
        };
        view.listen(GEvent.GENERAL_RANK_UPDATE, (changed: RankKey) => {
          if (changed === type) draw();
        });
        const ask = () => FamilyGhostMsgProxy.sendOneRank(type);
        ask();
        keepNew(view, ask);
        draw();
      },
    });
  }
}
