import { goodsOf } from '#activities/FunnyBagData';
import { toChars } from '#core/globals';
import type { GeneralRank } from '#core/ranks/records';
import { type RankPlace, RankRow } from '#widgets/goals/RankRow';

type Entry = GeneralRank['rank'][number];

/** Who has opened how many doors, and what that brings. */
export class ShiFangRankItem extends RankRow<Entry> {
  protected override lookOf(entry: Entry): RankPlace {
    const { rank, name, score = 0, award = [] } = entry;
    return {
      place: rank,
      player: name ? entry : undefined,
      value: toChars(score),
      goods: award.map(({ tid, count }) => goodsOf(tid, count)),
    };
  }
}
