import { DAY_SECONDS } from '#core/time/dayStart';

/** What the little gift for a recharge brings, in `previewtemp`. */
export const MICRO_GIFT = '1228_1';

/** On the last day of its week, the shop for merits gives double. */
export const isDoubleDay = (start: number, now: number): boolean =>
  Math.floor((now - start) / DAY_SECONDS) === 6;
