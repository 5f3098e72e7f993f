import { RankType } from '#core/tables/RankType';
import { FamilyRankPage } from './FamilyRankPage.ts';

/** What families have gathered since they began. */
export class FamilyAllRankView extends FamilyRankPage {
  protected override readonly type = RankType.family_total_rank;
}
