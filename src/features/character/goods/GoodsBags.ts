import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { Bag } from '#core/goods/bags';
import { purseField } from '#core/goods/money';
import { applyFields, type FieldRules } from '#core/net/applyFields';
import type { Stack } from './messages.ts';

type Group = Record<string, GoodsInfo>;

/** What a message did to a stack. */
export interface Change {
  goods: GoodsInfo;
  /** The bag that held it before; 0 for new goods. */
  from: number;
  /** How many were added; negative when some are gone. */
  gained: number;
}

/** What a message may say of a stack. Its place comes last, when the stack is complete. */
const FIELDS: FieldRules<keyof GoodsInfo> = {
  tid: {},
  count: {},
  'p#': {},
  endTime: {},
  soul: {},
  subType: {},
  year: {},
  step: {},
  fight: {},
};

/** All goods of the player by bag and stack id, with what the main bag holds of each goods counted. */
export class GoodsBags {
  private readonly _bagGroupDict = Object.fromEntries(
    Object.values(Bag).map((id): [number, Group] => [id, {}]),
  );
  private readonly _goodsCountDic: Record<string, number> = {};
  private readonly stacks = new Map<number, GoodsInfo>();

  get bagGroupDict(): Readonly<Record<number, Readonly<Group>>> {
    return this._bagGroupDict;
  }

  // Counts

  /** How much the player can pay with: what lies in the main bag or, for money, in the purse. */
  getGoodsCount(tid: number | string): number {
    const field = purseField(Number(tid));
    if (field) return Number((App.playerVo as unknown as Record<string, unknown>)[field]) || 0;
    return this._goodsCountDic[tid] ?? 0;
  }

  getGoodsCountByGoodsId(tid: number | string): number {
    return this.getGoodsCount(tid);
  }

  // Stacks

  getGoodsInfoByGoodsId(id: number): GoodsInfo | undefined {
    return this.stacks.get(Number(id));
  }

  /** The stack id of goods in the main bag; 0 when there are none. */
  getGoodsIdByTid(tid: number | string): number {
    return this.getGoodsListByBagType(Bag.MAIN).find((goods) => goods.tid === Number(tid))?.id ?? 0;
  }

  /** The server second at which a stack expires; 0 when it lasts. */
  getGoodsEndTime(id: number): number {
    return this.getGoodsInfoByGoodsId(id)?.endTime ?? 0;
  }

  getGoodsListByBagType(bag: number): GoodsInfo[] {
    return Object.values(this._bagGroupDict[bag] ?? {});
  }

  getGoodsListByBagAndType(bag: number, sonType: number): GoodsInfo[] {
    return this.getGoodsListByBagType(bag).filter((goods) => goods.sonType === Number(sonType));
  }

  getGoodsListByTypes(masterTypes: readonly number[], bag: number): GoodsInfo[] {
    return this.getGoodsListByBagType(bag).filter((goods) => masterTypes.includes(goods.masterType));
  }

  /** Crystals at a ring position of a soul. */
  getGoodsListByBagAndSubType(bag: number, position: number, soul: number): GoodsInfo[] {
    return this.getGoodsListByBagType(bag).filter(
      (goods) => goods.subType === Number(position) && goods.soul === Number(soul),
    );
  }

  // What the server tells

  /** Puts a stack where it lies now, or takes away one that is used up. */
  protected put(stack: Stack): Change {
    const goods = this.stacks.get(stack.id) ?? GObj.create(GoodsInfo);
    const { btype: from, count: before } = goods;
    this.takeOut(goods);
    goods.id = stack.id;
    applyFields(stack, goods, FIELDS);
    goods.btype = stack.btype ?? (from || Bag.MAIN);
    const group = this._bagGroupDict[goods.btype];
    if (group && goods.count > 0) {
      group[goods.id] = goods;
      this.stacks.set(goods.id, goods);
      if (goods.btype === Bag.MAIN) this.count(goods, goods.count);
    }
    return { goods, from, gained: goods.count - before };
  }

  /** Empties a bag, and answers what lay in it. */
  protected clear(bag: number): GoodsInfo[] {
    const gone = this.getGoodsListByBagType(bag);
    for (const goods of gone) this.takeOut(goods);
    return gone;
  }

  private takeOut(goods: GoodsInfo): void {
    if (!this.stacks.delete(goods.id)) return;
    delete this._bagGroupDict[goods.btype][goods.id];
    if (goods.btype === Bag.MAIN) this.count(goods, -goods.count);
  }

  private count({ tid }: GoodsInfo, change: number): void {
    this._goodsCountDic[tid] = (this._goodsCountDic[tid] ?? 0) + change;
  }
}
