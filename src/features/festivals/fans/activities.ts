import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    fansRewardVo: FunnyVo | null;
    talkPlanningVo: FunnyVo | null;
  }
}

/** For whoever follows the game's page. Its bag comes by mail. */
export const fansReward: Activity = { type: 31782, slot: 'fansRewardVo' };

/** A survey: each bag is a question, `desc` of the text in `p8`, and the first one rewards all answers. */
export const talkPlanning: Activity = { type: 31783, slot: 'talkPlanningVo' };
