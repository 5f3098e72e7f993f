import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { Bag } from '#core/goods/bags';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import type { FairyBattleVo } from './FairyBattleVo.ts';
import { FAIRY, LOCKED, lockLimit, lockPrice, meltPoints, nextQuality, slotsOf } from './merging.ts';

export const isLocked = ({ p2 }: GoodsInfo): boolean => Number(p2) === LOCKED;

/** The fairy items in battle, and what the player has chosen to do with the others. */
export class FairyManager {
  static get instance(): FairyManager {
    return instanceOf(FairyManager);
  }

  /** By the number of their seats. */
  readonly battleDic: Record<string, FairyBattleVo> = {};
  /** What the last merge has made, until the player has seen it. */
  mergeVo: FairyBattleVo | null = null;
  leftGoodsInfo: GoodsInfo | null = null;
  rightGoodsInfo: GoodsInfo | null = null;
  /** The attributes that the next merge keeps, by the id of their item. */
  lockAttrDic: Record<string, number[]> = {};

  /** What is to be melted, by its ids, and the qualities that were ticked for it. */
  readonly melArr: number[] = [];
  quaDic: Record<string, boolean> = {};
  /** The same for the merge that needs no choice. One quality at most is ticked. */
  readonly fairyArr: number[] = [];
  quaDic2: Record<string, boolean> = {};

  /** The items that nobody has seated. */
  get items(): GoodsInfo[] {
    return App.goods.getGoodsListByTypes([FAIRY], Bag.MAIN);
  }

  /** Forgets what was chosen for a merge. */
  clearAll(): void {
    this.leftGoodsInfo = this.rightGoodsInfo = this.mergeVo = null;
    this.lockAttrDic = {};
  }

  /** What has left the bag can be neither merged nor melted. What is still there may have come anew, by a log-in. */
  forgetGone(): void {
    const { leftGoodsInfo: left, rightGoodsInfo: right, melArr, fairyArr } = this;
    if (!left && !right && !melArr.length && !fairyArr.length) return;
    const held = new Map(this.items.map((item) => [item.id, item]));
    for (const list of [melArr, fairyArr]) list.splice(0, list.length, ...list.filter((id) => held.has(id)));
    const isGone = (item: GoodsInfo | null) => !!item && !held.has(item.id);
    if (isGone(left) || isGone(right)) DispatcherManager.dispatch(GEvent.FAIRY_CLEAR_DATA);
    else {
      this.leftGoodsInfo = held.get(left?.id ?? 0) ?? null;
      this.rightGoodsInfo = held.get(right?.id ?? 0) ?? null;
    }
  }

  getBattleTotalCap(): number {
    return Object.values(this.battleDic).reduce((sum, { cap }) => sum + (Number(cap) || 0), 0);
  }

  // Merging

  getCost(): number {
    return lockPrice(this.getAllLockLimit());
  }

  getAllLockArr(): number[] {
    return Object.values(this.lockAttrDic).flat();
  }

  getAllLockLimit(): number {
    return this.getAllLockArr().length;
  }

  /** How many attributes a merge can keep that an item of this quality goes into. */
  getItemCount(quality: number): number {
    return lockLimit(quality);
  }

  /** How many attributes such a merge brings. */
  getItemCount2(quality: number): number {
    return slotsOf(nextQuality(quality));
  }

  /** How many attributes of one item are kept. */
  getCountByTid(id: number): number {
    return this.lockAttrDic[id]?.length ?? 0;
  }

  // Melting

  getMelPoint(): number {
    const chosen = this.items.filter((item) => this.melArr.includes(item.id) && !isLocked(item));
    return chosen.reduce((sum, { quality }) => sum + meltPoints(quality), 0);
  }

  /** What can be spared comes first: the plain and the weak, and at the end what is locked. */
  sortByBag(a: GoodsInfo, b: GoodsInfo): number {
    return (
      Number(isLocked(a)) - Number(isLocked(b)) ||
      a.quality - b.quality ||
      (Number(a.p4) || 0) - (Number(b.p4) || 0) ||
      a.id - b.id
    );
  }

  setGoodsInfoBuyQua(quality: number): void {
    this.mark(this.melArr, quality);
  }

  deleteGoodsInfoBuQua(quality: number): void {
    this.unmark(this.melArr, quality);
  }

  setGoodsInfoBuyQua2(quality: number): void {
    this.mark(this.fairyArr, quality);
  }

  deleteGoodsInfoBuQua2(quality: number): void {
    this.unmark(this.fairyArr, quality);
  }

  /** Locked items stay out of it. */
  private mark(list: number[], quality: number): void {
    const free = this.items.filter((item) => item.quality === quality && !isLocked(item));
    list.push(...free.map(({ id }) => id).filter((id) => !list.includes(id)));
  }

  private unmark(list: number[], quality: number): void {
    const those = new Set(this.items.filter((item) => item.quality === quality).map(({ id }) => id));
    list.splice(0, list.length, ...list.filter((id) => !those.has(id)));
  }
}
