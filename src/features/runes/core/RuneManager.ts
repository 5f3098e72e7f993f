import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { Bag } from '#core/goods/bags';
import { isGoldRune } from '#core/goods/runes';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import type { RandomAttribute } from './runes.ts';
import { appendedAt, appendedGrades, byWeakness, gradeCap, gradeOf, isLocked, kindOf } from './runes.ts';
import { isGoldSlot } from './slots.ts';

const RUNE = 7;

/** An attribute of a rune that was composed, and what became of it. */
export interface ComposedAttribute extends RandomAttribute {
  /** 1 is new, 2 has risen, 3 is as it was. */
  op: number;
}

/** The player's runes, and what the rune screens hand to each other. */
export class RuneManager {
  static get instance(): RuneManager {
    return instanceOf(RuneManager);
  }

  // What the server tells

  /** The grades of all inlaid runes together, as far as gold slots count them. */
  runegrade = 0;
  runeCount = 0;
  pointCount = 0;
  /** By slot, the kind of the rune there; 0 in an open slot without one. Closed slots of the wheel are not named. */
  readonly setRunes: Record<string, number> = {};
  /** The same kinds, from the first slot on. */
  readonly setSymbol: number[] = [];
  cap = 0;
  /** How many gold slots are open, in their order. */
  openGoldRuneNum = 0;
  engraved1 = 0;
  engraved2 = 0;
  engraved3 = 0;
  engraved4 = 0;
  /** The last rune that was composed. */
  composeRuneAttrs: readonly ComposedAttribute[] = [];
  itemId = 0;
  /** The runes of the last synthesis. */
  synthesised: GoodsInfo[] = [];

  // What the player has chosen

  /** The two sides of a composition. */
  selectedRunes: { 1?: GoodsInfo; 2?: GoodsInfo } = {};
  /** Material to strengthen a rune with, ten at most. */
  selectedGoods: GoodsInfo[] = [];
  /** The rune to be strengthened. */
  intensifyGoods: GoodsInfo | undefined;
  /** The chosen material brings all stars that the rune can have. */
  isFullStar = false;
  /** The material that was last chosen for stars, with its mark. */
  starGoods: { goods: GoodsInfo; selected: boolean } | undefined;
  /** The screen that opened the choice of material. */
  currBtn = 0;
  /** For which slot the bag shows dots: how it was opened, and the slot; 0 for none. */
  openArr: [mode: number, slot: number] = [3, 0];
  /** Gold runes in the bag have a dot while a gold slot waits for one. */
  isHighShowRedPoint = false;

  // Runes

  get allRunesList(): GoodsInfo[] {
    return App.goods.getGoodsListByTypes([RUNE], Bag.MAIN);
  }

  get heighRunesList(): GoodsInfo[] {
    return this.allRunesList.filter(isGoldRune);
  }

  get inlaidRunes(): GoodsInfo[] {
    return App.goods.getGoodsListByBagType(Bag.RUNES);
  }

  /** The rune in a slot. A golden and a normal one of the same kind can be inlaid side by side. */
  runeIn(slot: number): GoodsInfo | undefined {
    const kind = Number(this.setSymbol[slot - 1]) || 0;
    return this.inlaidRunes.find((rune) => kindOf(rune) === kind && isGoldRune(rune) === isGoldSlot(slot));
  }

  /** The highest grade that a rune can have for now. */
  getGrade(rune: GoodsInfo): number {
    return gradeCap(rune);
  }

  /** How many appended attributes are open at a grade. */
  isGetAppendAttr(grade: number): number {
    return appendedAt(grade);
  }

  /** The grades that open them, one after the other. */
  getOpenAppendAttrs(count: number): number[] {
    return appendedGrades(count);
  }

  getTotalGrade(): number {
    return this.inlaidRunes.reduce((sum, rune) => sum + gradeOf(rune), 0);
  }

  getIds(runes: readonly GoodsInfo[]): number[] {
    return runes.map(({ id }) => id);
  }

  /** The order in which runes are taken as material. */
  readonly sortRuneArray = byWeakness;

  /** A rune that a synthesis has brought. The bag may know it already. */
  addRuneGoods(record: { id: number }): void {
    if (!App.goods.getGoodsInfoByGoodsId(record.id)) App.goods.changeStacks([record]);
    const rune = App.goods.getGoodsInfoByGoodsId(record.id);
    if (rune) this.synthesised.push(rune);
  }

  /** What has left the bag, or was locked, is no longer chosen. The bags may hold new records of the same runes. */
  checkChoice(): void {
    const current = (rune: GoodsInfo | undefined) => rune && App.goods.getGoodsInfoByGoodsId(rune.id);
    this.intensifyGoods = current(this.intensifyGoods);
    const material = this.selectedGoods.flatMap((rune) => {
      const now = current(rune);
      return now?.btype === Bag.MAIN && !isLocked(now) ? [now] : [];
    });
    const fewer = material.length < this.selectedGoods.length;
    this.selectedGoods = material;
    const [first, second] = [current(this.selectedRunes[1]), current(this.selectedRunes[2])];
    const isEmptier = !first !== !this.selectedRunes[1] || !second !== !this.selectedRunes[2];
    this.selectedRunes = { ...(first && { 1: first }), ...(second && { 2: second }) };
    if (fewer) DispatcherManager.dispatch(GEvent.RUNE_SELECTLIST, 1);
    if (isEmptier) DispatcherManager.dispatch(GEvent.UPDATE_SELECTED_RUNES);
  }
}
