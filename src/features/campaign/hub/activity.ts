import type { Activity } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** Goods that drop beside the usual ones for a while. The first condition of a bag names its place. */
    campaign: Record<string, FunnyVo | undefined>;
    doubleSpoils: FunnyVo | null;
    /** Whether trials pay twice now. */
    isDoubleGet: () => boolean;
  }
}

/** Where something can drop for a limited time: among others in three kinds of lairs in the mountains. */
export const DropPlace = { TALE: 4, MATERIAL: 9, PALACE: 15, LAIR: 18, PEAK: 19, FAR_PEAK: 20 } as const;

/** The previews of what drops there. */
export const LIMITED = 402;

export const limitedDrop: Activity = { type: 31021, table: 'campaign', key: ({ id }) => id };

export const doubleSpoils: Activity = { type: 31023, slot: 'doubleSpoils' };

export const isDoubleGet = (): boolean => !!App.funny.doubleSpoils?.isExist;

/** Marks goods of which twice as many come now. */
export const doubled = (goods: GoodsInfo): GoodsInfo =>
  Object.assign(goods, { isShowDouble: App.funny.isDoubleGet() });

/** The bags that hold for a place. */
export function bagsAt(place: number, bags: readonly FunnyBagData[]): FunnyBagData[] {
  return bags.filter(({ conditionList: [first] }) => first?.value === place);
}

/** What is on now: the bags of all records that run. */
export function runningBags(): FunnyBagData[] {
  return Object.values(App.funny.campaign).flatMap((record) => (record?.isExist ? record.bagList : []));
}
