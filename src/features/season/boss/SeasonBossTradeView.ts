import { ActivityPage } from '#activities/ActivityPage';
import { recordOf } from '../core/records.ts';

/** What the beast's claws are given for. */
export class SeasonBossTradeView extends ActivityPage {
  override initView(): void {
    super.initView();
    this.funnyData = recordOf(30523) ?? null;
  }
}
