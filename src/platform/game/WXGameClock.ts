import { LoadingConst } from '#boot/LoadingConst';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { int } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { DAY_SECONDS, dateOf } from '#core/time/dayStart';
import { runsOnIos } from './openSdk.ts';

/** When the platform lets an iOS player pay, as it told at the log-in. */
export interface PayRestriction {
  is_open?: boolean | number;
  /** Days: "2026-01-31". */
  open_date?: string[];
  /** Times of day: "9:00-12:30". */
  time_zones?: string[];
  /** Reaching either the grade or the chapter is enough. */
  level?: number | string;
  mission?: number | string;
  /** The player must meet a condition of the server's, too. */
  is_reach?: boolean | number;
}

/** Seconds after midnight. */
interface Zone {
  st: number;
  et: number;
}

/** Has the payment entries come and go at the hours that the platform sets for iOS. */
export class WXGameClock {
  /** Seconds until the hours change next; 0 when they never do. */
  delayTime = 0;
  readonly limitTimes: Zone[];

  constructor() {
    this.limitTimes = this.limitTimesSort((this.restriction?.time_zones ?? []).map(toZone));
    DispatcherManager.addListener(GEvent.INIT_SERVER_TIME, this.openHideEventClock, this);
  }

  /** The server's time is known. */
  openHideEventClock(): void {
    DispatcherManager.removeListener(GEvent.INIT_SERVER_TIME, this.openHideEventClock, this);
    for (const event of [GEvent.CHAPTER_CHANGE, GEvent.LEVEL_CHANGE, GEvent.WX_CAN_CHARGE]) {
      DispatcherManager.addListener(event, this.$clockExecute, this);
    }
    this.$clockExecute();
  }

  /** Judges anew, then waits for the next change of the hours. */
  $clockExecute(): void {
    App.tavrelSDK.initPaySwitch();
    App.clock.unregisteClock(this);
    this.delayTime = this.isScheduled() ? this.caculateNextDelayTime() : 0;
    // The very second of a change still counts as before it.
    if (this.delayTime) App.clock.registeClock(this, (this.delayTime + 1) * 1000);
  }

  isIosPlatform(): boolean {
    return runsOnIos();
  }

  /** Whether payment must not show now. */
  isHidePayUI(): boolean {
    const rule = this.restriction;
    if (!rule?.is_open) return true;
    const open = !this.isScheduled() || this.checkOpenDate(rule.open_date) || this.checkTimeZones();
    if (!open || !this.checkLevel(rule)) return true;
    return !this.checkReach(rule);
  }

  /** Whether today is one of the days. */
  checkOpenDate(days: readonly string[] = []): boolean {
    const today = dateOf(App.clock.midnightTime);
    return days.some((day) => day.split('-').slice(0, 3).join('-') === today);
  }

  checkTimeZones(): boolean {
    const now = App.clock.todaySecond;
    return this.limitTimes.some(({ st, et }) => st < now && now < et);
  }

  checkLevel({ mission = 0, level = 0 }: PayRestriction): boolean {
    return App.playerVo.chapter >= int(mission) || App.playerVo.grade >= int(level);
  }

  checkReach({ is_reach }: PayRestriction): boolean {
    return !is_reach || App.playerVo.canCharge === 1;
  }

  /** Seconds until a zone begins or ends, or until midnight. */
  caculateNextDelayTime(): number {
    const now = App.clock.todaySecond;
    const next = this.limitTimes.flatMap(({ st, et }) => [st, et]).find((time) => time > now);
    return (next ?? DAY_SECONDS) - now;
  }

  limitTimesSort(zones: Zone[]): Zone[] {
    return zones.sort((a, b) => a.st - b.st);
  }

  private get restriction(): PayRestriction | undefined {
    return LoadingConst.iosHidePayUIData as PayRestriction | undefined;
  }

  private isScheduled(): boolean {
    const { is_open, open_date, time_zones } = this.restriction ?? {};
    return !!is_open && !!(open_date?.length || time_zones?.length);
  }
}

function toZone(text: string): Zone {
  const [st = 0, et = 0] = text.split('-').map((time) => {
    const [hours, minutes] = time.split(':');
    return int(hours) * 3600 + int(minutes) * 60;
  });
  return { st, et };
}
