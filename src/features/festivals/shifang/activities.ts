import type { Activity } from '#activities/Activity';
import { goodsOf } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { heldCount } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** The pagoda, and who has opened most of its doors. */
    shiFangVo: FunnyVo | null;
    shiFangRankVo: FunnyVo | null;
  }
}

/** On each floor of the pagoda so many doors, and behind one of them the prize. */
export const DOORS = 12;
export const FLOORS = 4;
/** Their numbers. */
export const DOORS_OF_FLOOR: readonly number[] = Array.from({ length: DOORS }, (_, index) => index + 1);

/** What a claim of a bag asks for. */
export const Op = { CHOOSE: 1, OPEN: 2 } as const;

/**
 * Of the record `p1` is how the doors look, `p2` the least score for the ranking, `p3` what opens a door. Each bag has the
 * prizes that can be chosen on its floor; `p5` of the state has those that were.
 */
export const pagoda: Activity = {
  type: 31441,
  slot: 'shiFangVo',
  dot: () => checkShiFangPoint(),
  settle: ({ actData }) => {
    App.shifang.selGoods = (actData.p5 ?? {}) as Record<number, number | undefined>;
  },
  settleOn: [GEvent.SHIFANG_INFO],
};

export const pagodaRank: Activity = { type: 31442, slot: 'shiFangRankVo' };

/** Keys for money, among the packs. */
export const keyPacks: Activity = {
  type: 31443,
  list: 'packstList',
  price: ({ conditionList: [price] }) => ({ money: price?.value ?? 0 }),
  page: () => import('#activities/FunnyBagView'),
};

/** A prize in the number in which its floor offers it. */
export function prizeOn(floor: number, tid: number): GoodsInfo {
  const offered = App.funny.shiFangVo?.bagList[floor - 1]?.getGoods() ?? [];
  return offered.find((goods) => goods.tid === tid) ?? goodsOf(tid, 1);
}

/** There is a key for the next door, or a prize to be chosen for it. */
export function checkShiFangPoint(): boolean {
  const { shiFangVo: record } = App.funny;
  return !!record?.isProcessing && heldCount(Number(record.p3)) > 0;
}
