import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    feedBackVo: FunnyVo | null;
    /** The same for whoever leads to the questions. */
    readonly questionVo: FunnyVo | null;
    readonly finishQuestionnaire: boolean;
  }
}

/** Asks players what they think. `p4` has the numbers of the questions. */
export const feedBack: Activity = { type: 31013, slot: 'feedBackVo' };
