import { goodsList } from '#core/data/goodsList';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type RankPlace, RankRow } from '#widgets/goals/RankRow';
import type { Contender } from './throne.ts';

/** A place below the throne: whoever holds it, and its prizes as texts of goods and counts. */
export interface SeasonPlace {
  rankData?: Contender;
  rank: number;
  awardDate: readonly string[];
}

export class SeasonRankItem extends RankRow<SeasonPlace> {
  protected override lookOf({ rankData, rank, awardDate }: SeasonPlace): RankPlace {
    return {
      place: rank,
      player: rankData,
      value: rankData && Language.getString('season_rank_damage', NumberUtil.goodsCount(rankData.score)),
      goods: goodsList(awardDate.join('|')),
    };
  }
}
