import type { Activity } from '#activities/Activity';
import { chosenAt, hasVacancy, placesOf, rewardId } from '#activities/choices/choices';
import { goodsOf } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { parseNotation } from '#core/data/notation';
import { heldCount } from '#core/goods/held';

/** How likely a prize is, and how much of it there is. */
export interface TombRate {
  tid: number;
  name: string;
  per: number;
  num: number;
}

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    treasureTombList: FunnyVo[];
    /** What the player has won there, and the chances of all prizes. They come when they are asked for. */
    treasureTombRecord: { name: string; tlist: number[] } | null;
    optionalGandAll: TombRate[] | null;
  }
}

/**
 * A tomb whose fifteen niches the player fills himself. `p1` is the key, `p4` how many keys one draw and ten take;
 * `actData.p2` are draws for nothing.
 */
export const tomb: Activity = {
  type: 20225,
  list: 'treasureTombList',
  page: () => import('./TreasureTombView.ts'),
  dot: (record) => isTombLit(record),
};

/** Boxes for those who draw often. */
export const tombBoxes: Activity = { type: 31412 };

export const keysOf = ({ p4 }: Pick<FunnyVo, 'p4'>): [one: number, ten: number] => {
  const [one = 0, ten = 0] = parseNotation(p4, 'numbers');
  return [one, ten];
};

/** A draw for nothing stands for a key, but only where one key is all that it takes. */
export const freeDraws = (record: Pick<FunnyVo, 'p4' | 'actData'>): number =>
  keysOf(record)[0] === 1 ? (record.actData.p2 ?? 0) : 0;

/** A box waits, a niche is empty, or there are keys to draw with. */
export function isTombLit(record: FunnyVo): boolean {
  if (App.funny.isLit(tombBoxes)) return true;
  if (!record.isProcessing) return false;
  return hasVacancy(record) || freeDraws(record) + heldCount(Number(record.p1)) >= keysOf(record)[0];
}

/** What stands in each niche, by their places. */
export function nichesOf(record: FunnyVo): { tier: number; goods: GoodsInfo | null }[] {
  return placesOf(record).map(({ place, tier }) => {
    const { pos_ } = chosenAt(record, place);
    const rewards = record.bagList[tier - 1]?.rewardList ?? [];
    const reward = rewards.find((one, index) => rewardId(one, index) === pos_);
    return { tier, goods: reward ? goodsOf(reward.tempId, reward.count) : null };
  });
}
