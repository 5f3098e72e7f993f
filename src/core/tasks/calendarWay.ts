import { ownNumber } from '../reserve.ts';

/** The number in `jumps` of the way from the calendar to what has this key there. */
export const calendarWay = (key: string): number => ownNumber('jump', key);
