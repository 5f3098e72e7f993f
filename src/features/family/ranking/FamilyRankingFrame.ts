import { PagesPopup, type PopupPage } from '#widgets/base/PagesPopup';
import { FamilyAllRankView } from './FamilyAllRankView.ts';
import { FamilyWeekRankView } from './FamilyWeekRankView.ts';

/** All families by what they have gathered: this week, and in all. */
export class FamilyRankingFrame extends PagesPopup {
  protected override readonly pages: PopupPage[] = [
    { button: 'weekBtn', label: 'famrank1', view: FamilyWeekRankView },
    { button: 'allBtn', label: 'famrank2', view: FamilyAllRankView },
  ];
}
