import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** Tasks around videos of the game, and gifts for their makers. `p5` names the preview of what there is to win. */
    shareVideoInviteVo: FunnyVo | null;
  }
}

/** The rewards of its tasks in `previewtemp`, by their ids. */
export const REWARDS = 629;

/** Its bags are gifts for real money, at the price in `totalFinish`. */
export const shareVideo: Activity = {
  type: 31073,
  slot: 'shareVideoInviteVo',
  price: ({ totalFinish }) => ({ money: totalFinish }),
};
