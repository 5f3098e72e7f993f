import { RankType } from '#core/tables/RankType';
import { FamilyRankPage } from './FamilyRankPage.ts';

/** What they have gathered this week, for which members are rewarded at its end. */
export class FamilyWeekRankView extends FamilyRankPage {
  protected override readonly type = RankType.family_week_rank;
  protected override readonly places = 20;
}
