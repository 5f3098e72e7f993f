import { DateUtil } from '#core/text/DateUtil';
import { DAY_SECONDS } from '#core/time/dayStart';

const DAYS = 3;

/** Until when the god's weapon is on show: the server's first days. */
export const godEnd = (): number => Math.trunc(DateUtil.getOpenServerZeroClock() / 1000) + DAYS * DAY_SECONDS;
