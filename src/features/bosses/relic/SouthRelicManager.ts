import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { ConfigManager } from '#core/data/ConfigManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { instanceOf } from '#core/services';
import { ComConst } from '#core/tables/ComConst';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { enterMap } from '#scene/enterMap';
import { HIGHER } from './rules.ts';

/** A boss that somebody has summoned. */
export interface RelicBoss {
  tid: number;
  /** Who has summoned it. */
  userId: number | string;
  nickname: string;
  /** From 1 on. */
  level: number;
  curHp: number;
  initHp: number;
  /** The second at which it leaves. */
  endTime: number;
  /** The player's place among those who have struck it; 0 for none. */
  rank: number;
}

/** By their ids. One that is gone has left its place empty. */
export type RelicBosses = Record<string, RelicBoss | null>;

/** What the player has of one of the relics. */
export class SouthRelicInfo {
  /** Challenges left, and those bought today. */
  count = 0;
  buyCount = 0;
  /** The challenges of a day, and those used. */
  initCount = 0;
  haveCount = 0;
  /** The second since which the next challenge is on its way. */
  time = 0;
  /** The second of the last call for help. */
  helpTime = 0;
  readonly bossInfo: RelicBosses = {};

  /** Summons a boss there: the id of the goods. */
  constructor(readonly item: number) {}
}

/** The south relic and the higher one: who was summoned there, and the fight that the player is on the way to. */
export class SouthRelicManager {
  bossInfo: RelicBosses = {};
  readonly southRelicInfo = new SouthRelicInfo(StaticData.SOUTH_RELIC_SOMMON);
  readonly higherInfo = new SouthRelicInfo(StaticData.SOUTH_RELIC_HIGHER);
  /** Who has struck the boss last asked for, by their places. */
  damageList: Record<string, { userId: number; nickname: string; damage: number }> = {};
  /** The second at which the fight on the map ends. */
  lastTime = 0;
  /** The second of the last call for help in the common relic. */
  helpTime = 0;
  /** What reached stars add to the stars found, as a share. */
  starAddPer = 0;
  /** The relics whose rules the player has seen, by their activities. */
  readonly funnyOp: Record<number, boolean | undefined> = {};

  // The boss that the player is about to fight, and its map; the one whose reward he claims
  campTemp?: BossTemp;
  mapId = 0;
  bossId = 0;
  /** The higher relic while the player is on the way there, or there. */
  funnyType = 0;

  static get instance(): SouthRelicManager {
    return instanceOf(SouthRelicManager);
  }

  init(): void {
    DispatcherManager.addListener(GEvent.SOUTH_RELIC_CHALLENGE, this.enter, this);
  }

  /** The wares of a level. */
  getShopInfoByLevel(level: number): FunnyBagData[] {
    const shop = App.funny.southRelicShop;
    if (!shop?.isExist) return [];
    return shop.bagList.filter(({ conditionList: [first] }) => first?.value === level);
  }

  /** The player's own boss that still stands. */
  getIsHaveBoss(type?: number): RelicBoss | undefined {
    const bosses = type === HIGHER ? this.higherInfo.bossInfo : this.bossInfo;
    const isOwn = (boss: RelicBoss | null) => String(boss?.userId) === String(App.playerVo.uid);
    return Object.values(bosses).find((boss) => isOwn(boss) && boss!.curHp > 0) ?? undefined;
  }

  /** Whether an activity favours some damage, and the owners of some things. */
  isDisplayDamageTheme(activity: Pick<FunnyVo, 'p4'> | null | undefined): boolean {
    return String(activity?.p4 ?? '').split(ComConst.SPL2).length > 3;
  }

  /** Whether an activity of the relic is still to be explained. */
  checkOpOpen(activity: Pick<FunnyVo, 'type'> | null | undefined): boolean {
    if (!activity || App.playerVo.chapter < StaticData.POP_UI_NEED_CHARGE) return false;
    const rules = ConfigManager.instance.getDataByName(ConfigConst.SOUTH_RELIC_COMMON_NUM);
    return !!rules && DateUtil.getDayNumber2() >= rules[3] && !this.funnyOp[activity.type];
  }

  /** The server lets the player fight. */
  private enter(): void {
    const isHigher = this.funnyType === HIGHER;
    enterMap(this.mapId, {
      back: [isHigher ? UIConst.SOUTH_RELIC_HIGHER : UIConst.SOUTH_RELIC],
      before: () => isHigher && App.darkSeries.playSouthHigherSkill(),
    });
  }
}
