import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { Amount } from '#core/goods/enough';
import { instanceOf } from '#core/services';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { DateUtil } from '#core/text/DateUtil';
import { ClockManager } from '#core/time/ClockManager';
import { DAY_SECONDS } from '#core/time/dayStart';
import { PAID_RIDES } from './scene.ts';

/** A family in the ranking, by its leader. */
export interface HuntPlace {
  key: string;
  familyName: string;
  familyBossName: string;
  familyBossSex: number;
  familyBossHead: number;
  familyBossHrmf: number;
  score: number;
}

export interface HuntRank {
  /** The end of the week, in milliseconds. */
  rtime?: number;
  myRank?: number;
  myScore?: number;
  rank?: HuntPlace[];
}

/** What the family's themes strengthen on the hunt, from 1 on: pets, partners, flames, the hero's own blows. */
const THEMES = [47, 43, 91, 124];
const SECOND = 1000;

/** When the family hunts, and what it brings. */
export class FamilyObiterManager {
  readonly rewardData: Amount[] = [];
  readonly rankData: HuntRank = {};

  static get instance(): FamilyObiterManager {
    return instanceOf(FamilyObiterManager);
  }

  init(): void {
    this.setRedPoint();
  }

  get damageTheme(): number {
    return THEMES.indexOf(App.family.info.familyhunt_theme) + 1;
  }

  /** Today's hunt, in milliseconds: the first one of the configuration. */
  get hours(): { start: number; end: number } | undefined {
    const [times] = parseNotation(TemplateManager.getConfigValue(ConfigConst.FAMILYHUNT_OPEN_TIME), 'rows');
    if (!times) return undefined;
    const [start, end] = times.map((time) => DateUtil.getTimeStampByInt(time));
    return { start, end };
  }

  /** Its last moment belongs to it. Dots ask again as it begins, and a second after its end. */
  checkIsOpen(): boolean {
    const { hours } = this;
    if (!hours || !App.clock.hasCome(hours.start / SECOND)) return false;
    return !App.clock.hasCome(hours.end / SECOND + 1) && App.clock.serverTime <= hours.end;
  }

  /** Another ride brings goods. */
  isDue(): boolean {
    return this.checkIsOpen() && App.family.info.familyhunt_rides < PAID_RIDES;
  }

  /** Seconds until the hunt is over; 0 while there is none. */
  getEndSecond(): number {
    return this.checkIsOpen() ? Math.floor((this.hours!.end - App.clock.serverTime) / SECOND) : 0;
  }

  saveRewardData(list: readonly Amount[]): void {
    for (const { tid, count } of list) {
      const known = this.rewardData.find((goods) => goods.tid === tid);
      if (known) known.count += count;
      else this.rewardData.push({ tid, count });
    }
  }

  /** Lights the way as soon as the next hunt begins. */
  setRedPoint(): void {
    const { hours } = this;
    const now = App.clock.serverTime;
    if (!hours || this.checkIsOpen()) return;
    const next = hours.start + (now > hours.end ? DAY_SECONDS * SECOND : 0);
    ClockManager.setTimeout(
      () => DispatcherManager.dispatch(GEvent.FAMILY_HUNTER_RED_POINT),
      this,
      next - now + SECOND,
    );
  }
}
