import { neighbour } from '../neighbours.ts';
import { ClockManager } from '../time/ClockManager.ts';
import { DAY_SECONDS, dayNumber, dayStart, weekday } from '../time/dayStart.ts';
import { clockOf, hourOfDay, weekdayOf } from './hours.ts';
import { isDate } from './identityFault.ts';
import { Language } from './Language.ts';

const HOUR = 3600;
const MINUTE = 60;

const player = neighbour('playerVo', {
  /** The server's opening, in milliseconds. */
  openServerTime: 0,
});

/**
 * Times of the server, in seconds unless a name says otherwise. What is shown as a time of day is shown in the
 * device's zone; days begin when the server's begin.
 */
export class DateUtil {
  // Moments

  static formatDateBySec(second: number, withTime = true): string {
    return written(second, (date) => dateOf(date, true, withTime));
  }

  static formatDateBySec1(second: number): string {
    return DateUtil.formatDateBySec(second);
  }

  static formatDateBySec2(second: number, withYear = false): string {
    return written(second, (date) => dateOf(date, withYear, true));
  }

  static formatDateBySec2_1(second: number, withYear = false): string {
    return written(second, (date) => dateOf(date, withYear, true));
  }

  static formatDateBySec3(second: number, withYear = false, withTime = false): string {
    return written(second, (date) => dateOf(date, withYear, withTime));
  }

  static formatDateBySec7(second: number, hours = true, minutes = true, seconds = false): string {
    return written(second, (date) => {
      const fields = [hours && date.getHours(), minutes && date.getMinutes(), seconds && date.getSeconds()];
      return fields
        .filter((field) => field !== false)
        .map(two)
        .join(':');
    });
  }

  /** The time of a moment today, the day of any other. */
  static getTimeDesc(second: number): string {
    return written(second, (date) => {
      const today = ClockManager.instance.date;
      if (date.getMonth() === today.getMonth() && date.getDate() === today.getDate()) {
        return ` ${clockOf(date)}`;
      }
      return dateOf(date, false, false);
    });
  }

  /** An hour of the server's day, in seconds, as the player's clock shows it: "18:30". */
  static hourOfDay(second: number): string {
    return hourOfDay(second);
  }

  /** The day of the week that the player has at a moment: Monday is 1, Sunday 7. The server's may be another one. */
  static weekdayAt(second = ClockManager.instance.serverSecond): number {
    return weekdayOf(new Date(second * 1000));
  }

  static formatSingle(value: number): string {
    return two(value);
  }

  // Durations

  /** "03:04:05", or "2d 3h" from a day on. */
  static formatDateBySec4(duration: number): string {
    const write = duration >= DAY_SECONDS ? DateUtil.formatDateBySec4_1 : DateUtil.formatDateBySec5;
    return write(duration);
  }

  /** The two largest units: "2d 3h", "3h 4m" or "4m 5s". */
  static formatDateBySec4_1(duration: number): string {
    const seconds = wholeSeconds(duration);
    const part = (unit: number, next: number) =>
      [Math.floor(seconds / unit), Math.floor((seconds % unit) / next)] as const;
    if (seconds >= DAY_SECONDS) return Language.getString('duration_dh', ...part(DAY_SECONDS, HOUR));
    if (seconds >= HOUR) return Language.getString('duration_hm', ...part(HOUR, MINUTE));
    return Language.getString('duration_ms', ...part(MINUTE, 1));
  }

  static formatDateBySec4_2(duration: number): string {
    return DateUtil.formatDateBySec4(duration);
  }

  static formatDateBySec4_3(duration: number): string {
    return DateUtil.formatDateBySec4_1(duration);
  }

  /** "03:04:05"; the hours go on beyond a day. */
  static formatDateBySec5(duration: number): string {
    const seconds = wholeSeconds(duration);
    return `${two(Math.floor(seconds / HOUR))}:${DateUtil.format2(seconds % HOUR)}`;
  }

  /** "04:05", and the hours before it where there are any. */
  static format1(duration: number): string {
    return duration >= HOUR ? DateUtil.formatDateBySec5(duration) : DateUtil.format2(duration);
  }

  /** "04:05"; the minutes go on beyond an hour. */
  static format2(duration: number): string {
    const seconds = wholeSeconds(duration);
    return `${two(Math.floor(seconds / MINUTE))}:${two(seconds % MINUTE)}`;
  }

  // Days of the server

  static curDateZero(): number {
    return ClockManager.instance.midnightTime;
  }

  static curDateZeroClock(): number {
    return DateUtil.curDateZero() * 1000;
  }

  static getTodaySecond(): number {
    return ClockManager.instance.todaySecond;
  }

  static getAmTime(): number {
    return DateUtil.getTodaySecond();
  }

  /** The Monday of this week. */
  static getMonDay(): number {
    const today = DateUtil.curDateZero();
    return today - (weekday(today) - 1) * DAY_SECONDS;
  }

  static getOpenServerZeroClock(): number {
    return dayStart(Math.floor(player.openServerTime / 1000)) * 1000;
  }

  /** The day in the server's life; the opening day is day 1. */
  static getDayNumber(): number {
    return dayNumber(Math.floor(player.openServerTime / 1000), ClockManager.instance.serverSecond);
  }

  static getDayNumber2(): number {
    return DateUtil.getDayNumber();
  }

  /** Today's moment of a time of day written as a whole number, 1230 for half past twelve, in milliseconds. */
  static getTimeStampByInt(time: number): number {
    return DateUtil.curDateZeroClock() + (Math.floor(time / 100) * HOUR + (time % 100) * MINUTE) * 1000;
  }

  /** How many days lie between two moments, as calendars count. */
  static getGapDay(from: number, to: number): number {
    return Math.round(Math.abs(dayStart(to) - dayStart(from)) / DAY_SECONDS);
  }

  static isDate(year: string | number, month: string | number, day: string | number): boolean {
    return isDate(year, month, day);
  }
}

/** Nothing is written for a moment that isn't set. */
function written(second: number, write: (date: Date) => string): string {
  return second > 0 ? write(new Date(second * 1000)) : '';
}

function wholeSeconds(duration: number): number {
  return Math.max(0, Math.floor(duration) || 0);
}

function two(value: number): string {
  return value < 10 ? `0${value}` : String(value);
}

/** "date_form" orders day, month and year, and says what parts them from the time. Nobody needs the seconds. */
function dateOf(date: Date, withYear: boolean, withTime: boolean): string {
  const form = Language.getPattern('date_form') || 'Y-M-D ';
  const day = (withYear ? form : form.replace(/Y\W?/, ''))
    .replace('Y', String(date.getFullYear()))
    .replace('M', two(date.getMonth() + 1))
    .replace('D', two(date.getDate()));
  return withTime ? `${day}${clockOf(date)}` : day.replace(/,? $/, '');
}
