import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { DateUtil } from '#core/text/DateUtil';
import type { OpenWindow } from '#core/time/windowState';

/** A boss on the map of the palace, as the server tells of it. */
export interface PalaceBoss {
  id: number;
  /** Life left. */
  h?: number;
  [field: string]: unknown;
}

const HOURS = '43200,3600|64800,3600';
const PRICE = 25;

/** The bosses of the palace, whom all players fight in daily hours. */
export class PalaceBossInfo {
  /** Who stands on the wall of honour. */
  bigNames: string[] = [];
  /** Decides which rewards there are. */
  week = 1;
  /** Tokens that the player may still buy. */
  can_buy_count = 0;
  /** The bosses by their ids. */
  bossDict: Record<number, PalaceBoss> = {};
  private hours: OpenWindow[] | null = null;
  private price = 0;

  constructor() {
    DispatcherManager.addListener(GEvent.CONFIG_TEMP_UPDATE, this.forget, this);
  }

  /** When the palace is open, from the first hour of the day on. */
  get open_time_arr(): OpenWindow[] {
    const text = TemplateManager.getConfigValue(ConfigConst.PALACE_BOSS_OPEN_TIME) || HOURS;
    this.hours ??= parseNotation(text, 'rows')
      .map(([st, ct]) => ({ st, ct }))
      .sort(this.compareByStartTime);
    return this.hours;
  }

  /** The hours that are open or come next; after the last ones, tomorrow's first. */
  get openInfo(): OpenWindow {
    const now = DateUtil.getTodaySecond();
    return this.open_time_arr.find(({ st, ct }) => now < st + ct) ?? this.open_time_arr[0];
  }

  get isOpen(): boolean {
    const { st, ct } = this.openInfo;
    const now = DateUtil.getTodaySecond();
    return st <= now && now < st + ct;
  }

  /** What one token costs in points. */
  get kill_boss_token_point(): number {
    this.price ||= Number.parseInt(
      TemplateManager.getConfigValue(ConfigConst.KILL_BOSS_TOKEN_POINT) || String(PRICE),
      10,
    );
    return this.price;
  }

  compareByStartTime(a: OpenWindow, b: OpenWindow): number {
    return a.st <= b.st ? -1 : 1;
  }

  /** The server has told other values. */
  private forget(): void {
    this.hours = null;
    this.price = 0;
  }
}
