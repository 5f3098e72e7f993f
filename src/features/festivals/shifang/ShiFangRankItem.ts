/*
 * Turns one entry of the ranking into the look that RankRow draws.
 */
import { needText } from '#activities/draws/placeNeeds';
import { goodsOf } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { toChars } from '#core/globals';
import type { GeneralRank } from '#core/ranks/records';
import { type RankPlace, RankRow } from '#widgets/goals/RankRow';

type Entry = GeneralRank['rank'][number];

/** Who has opened how many doors, and what that brings. */
export class ShiFangRankItem extends RankRow<Entry> {
  /**
   * An entry without a name gives a place without a player, but still with its goods. Places start
   * at 1, so place 1 takes its requirement from bag 0.
   */
  protected override lookOf(entry: Entry): RankPlace {
    const { rank, name, score = 0, award = [] } = entry;
    return {
      place: rank,
      player: name ? entry : undefined,
      value: toChars(score),
      need: needText(App.funny.shiFangRankVo?.bagList[rank - 1]),
      goods: award.map(({ tid, count }) => goodsOf(tid, count)),
    };
  }
}
