import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { gate } from '#core/gates/passes';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    collectGoodFortune: FunnyVo | null;
    fiveFortuneComeVo: FunnyVo | null;
    fiveFishVo: FunnyVo | null;
  }
}

/** The five cards of the blessings, by their goods. */
export const cardsOf = (record: FunnyVo | null | undefined): number[] => {
  const { value = 0, p1 = 0, p2 = 0, p3 = 0, p4 = 0 } = record?.bagList[0]?.conditionList[0] ?? {};
  return [value, p1, p2, p3, p4];
};

/** Its first bag is for whoever joins all five cards. */
export const collection: Activity = {
  type: 20131,
  slot: 'collectGoodFortune',
  price: () => ({ goods: cardsOf(App.funny.collectGoodFortune).map((tid) => ({ tid, count: 1 })) }),
};

/** Cards are asked for and given only until the red bag is here, though the collection may still be on show. */
export function isCollecting(): boolean {
  const { collectGoodFortune: cards, fiveFortuneComeVo: redBag } = App.funny;
  return !!cards?.isProcessing && !redBag?.isProcessing;
}
export const whileCollecting = gate(isCollecting, 'public035');

/** The big red bag. It begins when the time for collecting is over; `p1` and `p2` tell what it has brought. */
export const fortune: Activity = { type: 20132, slot: 'fiveFortuneComeVo' };

/**
 * Carps on their way up the waterfall: `p1` is the player's ledge, `p2` the leaps that are left, `p5` who else is there.
 * The first bag stands for a leap, the others lie on the ledges.
 */
export const fishes: Activity = { type: 20133, slot: 'fiveFishVo' };
