import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    wanbaPriVo: FunnyVo | null;
    /** The gifts for the VIPs of Wanba that run now. */
    getCurrWbPriFunny(): FunnyVo | null;
  }
}

/** A bag for each VIP level at the Wanba platform, of which the player takes the one of their own. */
export const wanbaPrivilege: Activity = { type: 31015, slot: 'wanbaPriVo' };

/** So many VIP levels the platform has. */
export const WANBA_LEVELS = 6;
