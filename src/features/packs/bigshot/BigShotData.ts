import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { DateUtil } from '#core/text/DateUtil';
import { DAY_SECONDS } from '#core/time/dayStart';

/** What several screens ask of the big shots. `App.funny.bigShotData` */
export class BigShotData {
  /** The points of today. */
  getExchangScore(): number {
    return Number(App.funny.bigShotScore[0]?.p1) || 0;
  }

  getTodayItemVo(): FunnyVo | undefined {
    return itemOf(DateUtil.curDateZero());
  }

  getTomorrowVo(): FunnyVo | undefined {
    return itemOf(DateUtil.curDateZero() + DAY_SECONDS);
  }
}

/** The one that begins and ends on the day that starts at a second. */
function itemOf(day: number): FunnyVo | undefined {
  const isWithin = (second: number) => day <= second && second <= day + DAY_SECONDS;
  return App.funny.bigShotItem.find(({ startTime, endTime }) => isWithin(startTime) && isWithin(endTime));
}
