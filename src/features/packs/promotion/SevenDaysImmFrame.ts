/*
 * Shows the seven-day records that belong to one button, whose key is kept from opening and
 * filters `shown`.
 */
import { ActivityFrame } from '#activities/ActivityFrame';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { getSevenDayVo, SevenDayKey } from './activities.ts';

/** Seven days of steps. It opens with the key of a button. */
export class SevenDaysImmFrame extends ActivityFrame {
  private funnyKey: number | undefined;

  override preData(key?: number): void {
    this.funnyKey = key || SevenDayKey.ALL;
    // Before the first build, keeping the key is enough. Later the tabs must be read again before
    // the data.
    if (!this.initFinish) return;
    this.readTabs();
    this.initData();
  }

  protected override get shown(): FunnyVo[] {
    const records = this.funnyKey ? getSevenDayVo(this.funnyKey) : App.funny.sevenDaysImmVo;
    return records.filter(({ isExist }) => isExist);
  }
}
