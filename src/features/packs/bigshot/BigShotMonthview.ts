/*
 * Shows the weekly ranking page with the ranking of the month.
 */
import { RankType } from '#core/tables/RankType';
import { BigShotWeekView } from './BigShotWeekView.ts';

/** The ranking of the month. */
export class BigShotMonthview extends BigShotWeekView {
  protected override readonly rank = RankType.MASTER_MONTH_RANK;

  constructor() {
    super();
    // The skin table has no entry for this class.
    this.skinName = 'BigShotWeekView';
  }
}
