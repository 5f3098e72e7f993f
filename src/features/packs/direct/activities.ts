import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** Offers that a deed of the player has opened for a while. `p1` is 1 for those that show by themselves. */
    directTriggerVo: FunnyVo[];
    directCrashVo: FunnyVo | null;
    /** Packs that bring a red envelope, too. */
    getDirectCrashFunny(): FunnyVo | null;
  }
}

const price: Activity['price'] = ({ conditionList: [first] }) => ({ money: first?.value ?? 0 });

export const directOffer: Activity = { type: 31303, list: 'directTriggerVo', price };
export const directCash: Activity = { type: 31304, slot: 'directCrashVo', price };

/** What the week card costs, which is sold among the packs, and the pack whose contents are no secret. */
export const WEEK_CARD = 18;
export const OPEN_PACK = 28;
