import { GoodsInfo } from '#core/data/GoodsInfo';
import { instanceOf } from '#core/services';
import { PartsManager } from '../PartsManager.ts';
import type { ControlDrawItemVo } from './ControlDrawItemVo.ts';
import { controlSoul } from './growth.ts';

/** Something that can be drawn, and how often. */
export interface DrawSlot {
  itemid: number;
  /** What one draw gives. */
  itemnum: number;
  dropnum: number;
  havenum: number;
}

/** By the number of the slot, from 0 on. */
export type DrawPool = Record<string, DrawSlot>;

/** What draws have taken of a slot. */
export interface DrawnItem {
  index: number;
  tid: number;
  count: number;
}

/** The first ones are what everybody hopes for. */
const BIG = 4;

const sizeOf = (pool: DrawPool) => Object.keys(pool).length;

/** The kites of the player's soul, and what the wind has for them. */
export class ControlSoulManager extends PartsManager {
  protected override readonly parts = controlSoul;
  /** What can be drawn, and the same as it was before the last answer. */
  curDrawData: DrawPool = {};
  lastDrawData: DrawPool = {};
  /** The last draw has emptied the pool, and the server has filled it anew. */
  isAutoFlash = false;

  static get instance(): ControlSoulManager {
    return instanceOf(ControlSoulManager);
  }

  getDrawData(): ControlDrawItemVo[] {
    return Object.entries(this.curDrawData).map(([index, { itemid, itemnum, dropnum, havenum }]) => ({
      goodsInfo: Object.assign(new GoodsInfo(), { tid: itemid, count: itemnum }),
      dropnum,
      havenum,
      itemnum,
      isBigReward: Number(index) < BIG,
    }));
  }

  /** What the last draw took; nothing when the pool is another one. */
  getDrawItem(): DrawnItem[] {
    if (!this.checkIsDraw()) return [];
    return this.changed(([index, { havenum }]) => this.curDrawData[index].havenum - havenum);
  }

  /** What was left in the last pool: the draw that emptied it took all of that. */
  getDrawItem2(): DrawnItem[] {
    if (!sizeOf(this.curDrawData)) return [];
    return this.changed(([, { dropnum, havenum }]) => dropnum - havenum);
  }

  /** Nothing as long as no pool is known. */
  getReaminDrawNum(): number | undefined {
    const slots = Object.values(this.curDrawData);
    return slots.length ? slots.reduce((sum, { dropnum, havenum }) => sum + dropnum - havenum, 0) : undefined;
  }

  /** Whether the pool is still the one that it was before the last answer. */
  checkIsDraw(): boolean {
    const before = Object.entries(this.lastDrawData);
    return (
      before.length > 0 && before.every(([index, { itemid }]) => this.curDrawData[index]?.itemid === itemid)
    );
  }

  private changed(countOf: (slot: [index: string, DrawSlot]) => number): DrawnItem[] {
    return Object.entries(this.lastDrawData).flatMap((slot) => {
      const count = countOf(slot);
      return count ? [{ index: Number(slot[0]), tid: slot[1].itemid, count }] : [];
    });
  }
}
