import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** Devils that have broken out again. `p1` is the phase; of the player's state `p1` are those sealed, `p2` today's. */
    fuDevilVo: FunnyVo | null;
  }
}

export const devils: Activity = { type: 31201, slot: 'fuDevilVo' };
