import { ActivityFrame } from '#activities/ActivityFrame';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { exchange, month, treasure, week } from './activities.ts';

/** Who gives most, today, this week and this month. */
export class BigShotFrame extends ActivityFrame {
  protected override readonly activities = [treasure, exchange, week, month];

  /** What counts tomorrow is only announced. */
  protected override get shown(): FunnyVo[] {
    const today = App.funny.bigShotData.getTodayItemVo();
    return super.shown.filter((record) => record.type !== treasure.type || record === today);
  }
}
