import { contributedTable } from '#core/contributions';
import { standing } from '#core/gates/standing';
import { PlayerManager } from '#core/player/PlayerManager';
import { type CalendarEntry, StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { ClockManager } from '#core/time/ClockManager';

/** How the hours of an entry stand today. */
export const Hours = { AHEAD: 0, OPEN: 1, OVER: 2 } as const;
export type Hours = (typeof Hours)[keyof typeof Hours];

/** An entry with its key. */
export type KeyedEntry = [key: string, entry: CalendarEntry];

/** What `con` can ask for: how far the player or the server is, and what is said to those who aren't there yet. */
const CONDITIONS: Record<number, { reached: () => number; text: 'public065' | 'public082' } | undefined> = {
  1: { reached: standing.chapter, text: 'public065' },
  2: { reached: DateUtil.getDayNumber2, text: 'public082' },
};

/** Begin with a bubble alone, or without a word. */
const UNANNOUNCED = ['6_1', '7_1', '9_1'];

/** What runs today and this week. `App.calendar` */
export class CalendarManager {
  /** Something runs now. */
  isHadFunnyOpen = false;
  /** An alert tells of something that has begun. */
  isShow = false;

  timeCom({ openTime, endTime }: CalendarEntry): Hours {
    const { todaySecond } = ClockManager.instance;
    if (todaySecond < openTime) return Hours.AHEAD;
    return todaySecond <= endTime ? Hours.OPEN : Hours.OVER;
  }

  /** Whether it runs today at all. */
  dayCon({ openDay, week }: CalendarEntry): boolean {
    const isItsDay = openDay === DateUtil.getDayNumber2();
    return isItsDay || !week.length || week.includes(PlayerManager.instance.week);
  }

  /** Whether the player is far enough to join. */
  getCanCon(entry: CalendarEntry): boolean {
    return !unmet(entry).length;
  }

  /** Whether the player hears of it: nobody is told of what they can't join. */
  isCanShow(entry: CalendarEntry): boolean {
    return this.getCanCon(entry);
  }

  /** What the player lacks for it, in words. */
  getCanDesc(entry: CalendarEntry): string {
    return unmet(entry).at(-1) ?? '';
  }

  isCanOpenTipAlert(key: string): boolean {
    return !UNANNOUNCED.includes(key);
  }

  /** What runs at this moment, for whomever. */
  get running(): KeyedEntry[] {
    return Object.entries(StaticData.DAY_CALENDAR).filter(
      ([, entry]) => this.dayCon(entry) && this.timeCom(entry) === Hours.OPEN,
    );
  }

  /** All of today: what runs, what comes, what the player can't join yet, and what is over. */
  get today(): KeyedEntry[] {
    return Object.entries(StaticData.DAY_CALENDAR)
      .filter(([, entry]) => this.dayCon(entry))
      .sort(([, a], [, b]) => this.groupOf(a) - this.groupOf(b) || a.openTime - b.openTime);
  }

  private groupOf(entry: CalendarEntry): number {
    if (!this.getCanCon(entry)) return 2;
    return { [Hours.OPEN]: 0, [Hours.AHEAD]: 1, [Hours.OVER]: 3 }[this.timeCom(entry)];
  }
}

/** What the entry itself asks for, or else the way there. */
function unmet({ con, jump }: CalendarEntry): string[] {
  const own = Object.entries(con).flatMap(([kind, need]) => {
    const condition = CONDITIONS[Number(kind)];
    return condition && condition.reached() < need ? Language.getString(condition.text, need) : [];
  });
  if (own.length) return own;
  const closed = contributedTable('jumps')
    [jump]?.gates?.()
    .find((gate) => gate && !gate.test());
  return closed ? [closed.reason?.() ?? Language.getString('teamcopy11')] : [];
}
