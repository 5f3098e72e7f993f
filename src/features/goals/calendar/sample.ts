/*
 * Builds the sample day of the calendar: entries with a span in seconds from midnight, texts, and
 * the number of the way that each leads. The palace entries come from the config, one for each
 * opening time. In ways.ts the same `jump` numbers are tied to the screens that open.
 */
import { calendarEntry as entry } from '#content/calendar';
import config from '#content/config/values';
import { type CalendarEntry, StaticData } from '#core/tables/StaticData';

/** The numbers of the ways that the entries lead. */
export const jump = { treasure: 2502, rewards: 2503, shop: 2504, palace: 2505 } as const;

const HOUR = 3600;
const MINUTE = 60;
const DAY = 24 * HOUR;
/**
 * Days count from Monday as 1 to Sunday as 7, as `weekRows` does. There an empty `week` means
 * every day.
 */
const [MONDAY, SUNDAY] = [1, 7];
/** Nobody is called away from the first chapters. */
const GROWN_UP = { 1: StaticData.CALENDAR_OPEN_CH };

/**
 * Shared by all openings of the palace, which differ only in their hours.
 */
const palace = {
  name: 'Jade Palace',
  awardDesc: 'A prize for each token and boss',
  bubbleTxt: 'The Jade Palace is open!',
  con: { 1: StaticData.PALACEBOSS_CH },
  jump: jump.palace,
};

/**
 * The config gives a start and a length, not an end: a first pair of 43200 and 1800 becomes `6_1`,
 * from 12:00 to 12:30.
 */
export const today: Record<string, CalendarEntry> = {
  '7_1': entry([0, DAY], {
    name: 'Treasure Heaven',
    awardDesc: 'Four chests a round, and a prize for the richest',
    timeDesc: 'A round every four hours',
    jump: jump.treasure,
  }),
  '3_1': entry([0, 5 * MINUTE], {
    name: 'First Bell',
    awardDesc: 'A new day, a new gift for signing in',
    bubbleTxt: 'A new day: sign in!',
    con: GROWN_UP,
    jump: jump.rewards,
  }),
  '5_1': entry([8 * HOUR, 11 * HOUR], {
    name: 'Full Shelves',
    awardDesc: 'All goods of the week are back',
    bubbleTxt: 'The shelves are full again!',
    con: GROWN_UP,
    week: [MONDAY],
    jump: jump.shop,
  }),
  ...Object.fromEntries(
    config.PALACE_BOSS_OPEN_TIME.map(([from, length], index) => [
      `6_${index + 1}`,
      entry([from, from + length], palace),
    ]),
  ),
  '5_2': entry([19 * HOUR, 23 * HOUR], {
    name: 'Last Shelves',
    awardDesc: 'The last chance for the goods of this week',
    bubbleTxt: 'The last goods of the week!',
    con: GROWN_UP,
    week: [SUNDAY],
    jump: jump.shop,
  }),
  '3_2': entry([23 * HOUR + 50 * MINUTE, DAY], {
    name: 'Last Bell',
    awardDesc: 'What you have earned today, before it is gone',
    bubbleTxt: 'Claim what is left of the day!',
    con: GROWN_UP,
    jump: jump.rewards,
  }),
};
