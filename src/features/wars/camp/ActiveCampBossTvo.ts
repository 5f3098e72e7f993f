import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { BOSS_STAYS, BossState, type CampBossTemp } from './rules.ts';

/** The player's counts. */
export class AcCountInfo {
  /** The second at which the next challenge is back. */
  time = 0;
  atk_count = 0;
  atk_count_buy = 0;
  /** Calls that are left today. */
  summon_count = 0;
  readonly bossLifeTime = BOSS_STAYS;

  constructor(
    readonly maxCallCount: number,
    readonly maxChCount: number,
    readonly maxBuyChCount: number,
    readonly buyChPrice: number,
  ) {}
}

/** A boss that somebody has called, or that the player can call. */
export class ActiveCampBossTvo {
  /** Names it for a challenge. */
  id = 0;
  tid = 0;
  state: number = BossState.NONE;
  hp = 0;
  initHp = 0;
  /** The second at which it was called. */
  time = 0;
  /** Whoever called it. */
  userId: number | string = 0;
  summonerName = '';

  constructor(public temp: CampBossTemp | undefined) {}

  get cap(): number {
    return App.ac.quaCapDict[this.kind]?.cap ?? 0;
  }

  /** Nobody should call it alone. */
  get isTooStrong(): boolean {
    return this.cap > App.player.totalCap;
  }

  get qua(): number {
    return App.ac.quaCapDict[this.kind]?.qua || 1;
  }

  /** How many of what calls it. */
  get spend(): number {
    return Number.parseInt(App.ac.priceDict[this.kind]?.[1] ?? '', 10) || 0;
  }

  get itemId(): number {
    return Number.parseInt(App.ac.priceDict[this.kind]?.[2] ?? '', 10) || 0;
  }

  get goods(): GoodsInfo {
    return Object.assign(new GoodsInfo(), { tid: this.itemId });
  }

  /** It stands, or its caller still has to claim what it left. */
  get isExist(): boolean {
    if (this.state === BossState.FALLEN) return true;
    return this.state !== BossState.NONE && !!this.time && this.countDownTime > 0;
  }

  /** Seconds until it leaves; below 0 afterwards. */
  get countDownTime(): number {
    return this.time + App.ac.countInfo.bossLifeTime - App.clock.serverSecond;
  }

  /** Its life in whole percent. */
  get life(): number {
    return this.initHp ? Math.trunc((100 * this.hp) / this.initHp) : 0;
  }

  private get kind(): number {
    return this.temp?.tid ?? 0;
  }
}
