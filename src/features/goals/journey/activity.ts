import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    roadYouVo: FunnyVo | null;
  }
}

/** A look back at the player's road, with a gift. The cards stand in `p5` of its state. */
export const roadTrip: Activity = {
  type: 31048,
  slot: 'roadYouVo',
  dot: ({ bagList: [gift] }) => !!gift && gift.status !== BagStatus.DONE,
};
