import { App } from '#core/App';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import { Days } from './goals.ts';

const firstSecond = () => Math.trunc(DateUtil.getOpenServerZeroClock() / 1000);

/** The last second of a part of the carnival that lasts so many days. */
export const lastSecond = (days: number = Days.CARNIVAL): number => firstSecond() + days * DAY_SECONDS - 1;

/** In its last second it is over. */
export const runs = (days?: number): boolean => App.clock.serverSecond < lastSecond(days);

/** From when to when, in words. */
export function datesOf(days?: number): string {
  if (!runs(days)) return Language.getString('revelry19');
  const [from, to] = [firstSecond(), lastSecond(days)].map((second) =>
    DateUtil.formatDateBySec2_1(second, true),
  );
  return Language.getString('revelry1', from, to);
}
