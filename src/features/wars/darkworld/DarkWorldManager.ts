import { App } from '#core/App';
import { levelIndex } from '#core/gates/hijackingLevel';
import { standing } from '#core/gates/standing';
import { ObjectUtil } from '#core/ObjectUtil';
import { StaticData } from '#core/tables/StaticData';
import { enterFloor, floorGates } from './entry.ts';
import { floors, needOf, shadowOf } from './rules.ts';

/** A floor's boss: life, whole life, and the second at which it comes back. */
export interface FloorBoss {
  h: number;
  i: number;
  r: number;
}

/** The fight among those that holders of a privilege card can be taken to. */
export const DARK_FIGHT = 12;
const FIGHTS = 'selectList_3';
const BOXES = 3;

/** The floors below the world: their bosses, and whose these are. Floors count from 1, their places in lists from 0. */
export class DarkWorldManager {
  readonly bossHp: Record<number, FloorBoss> = {};
  /** Players by the bosses that belong to them. */
  readonly bossBelong: Record<string, number> = {};
  /** All who are on the player's floor, and those of his family. */
  readonly playerCount = { n: 1, f: 1 };
  /** What the player has won on this visit: counts by goods. */
  rewardObj: Record<number, number> | null = null;
  /** The boxes of each floor. */
  readonly boxData: Record<number, readonly number[]> = {};
  /** Boxes that somebody has opened. */
  readonly disableBoxId: number[] = [];
  /** The floor whose boss is offered to the player now; 0 for none. */
  autoBoss = 0;
  lastDeadTime = 0;
  lastEnterTime = 0;
  lastInviteTime = 0;
  curSelectedIndex = 0;
  curMapId = 0;
  /** The shadow of the floor that the player is on. Formulas of the fight take it from here. */
  sceneShadowValue = 0;

  saveRewardData({ goods = {} }: { goods?: Record<number, number> }): void {
    this.rewardObj ??= {};
    const sum = this.rewardObj;
    for (const [tid, count] of Object.entries(goods)) sum[Number(tid)] = (sum[Number(tid)] ?? 0) + count;
  }

  /** Whoever has been reborn often enough wins more down there. */
  get isReborn(): boolean {
    return App.player.revolveLifeInfo.grade >= StaticData.DARK_WORLD_TU;
  }

  getPlayerCount(): number {
    return this.playerCount.n;
  }

  getFamilyPlayerCount(): number {
    return this.playerCount.f;
  }

  getBossBelong(boss: number | string): number {
    return this.bossBelong[boss] ?? 0;
  }

  getEnterHpData(floor: number): FloorBoss | undefined {
    return this.bossHp[floor];
  }

  /** Where the player can be sent to, if he wants that and may go there. */
  getIndexGotoData(floor: number): { floor: number; map: number } | undefined {
    const wants = !!App.privilege.privilegeCheckDict[FIGHTS]?.[DARK_FIGHT];
    const mayGo = floorGates(floor).every(({ test }) => test()) && App.scene.isCanSwitc(false);
    return wants && mayGo ? { floor, map: floors()[floor - 1]?.mapid ?? 0 } : undefined;
  }

  /** From the level on that its first floor asks for. */
  get isDarkWorldOpen(): boolean {
    const need = needOf(1);
    return need !== undefined && levelIndex(standing.hijacking()) >= need;
  }

  AutoDarkWorldBoss(): void {
    const floor = this.autoBoss || 1;
    this.autoBoss = 0;
    enterFloor(floor);
  }

  getBoxDatasByIndex(index: number): { id: number }[] {
    const boxes = this.boxData[index + 1] ?? [];
    return boxes
      .filter((id) => !this.disableBoxId.includes(id))
      .slice(0, BOXES)
      .map((id) => ({ id }));
  }

  /** The player's dark power against the shadow of a floor, in percent. */
  getSuppressVal(index: number): number {
    const shadow = shadowOf(index + 1);
    return shadow ? Math.floor((100 * App.player.playerAttrsInfo.sdpower) / shadow) : 0;
  }

  getSupBubble(index: number): number {
    return Math.min(100, this.getSuppressVal(index));
  }

  /** Each senior boss of the camps throws the shadow of the floor with its number. */
  getSeniorVipSuppressVal(index: number): number {
    return this.getSuppressVal(index);
  }

  getSeniorVipSupBubble(index: number): number {
    return this.getSupBubble(index);
  }

  /** Forgets the last visit. */
  clear(): void {
    for (const state of [this.bossBelong]) ObjectUtil.clearObjectKey(state);
    Object.assign(this.playerCount, { n: 1, f: 1 });
    this.rewardObj = null;
  }
}
