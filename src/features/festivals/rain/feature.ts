/*
 * Registers the rain with the game: its activity, its frame, the rule for its red dot and its
 * entry in the top bar. The entry and the rule both read the times through `rainOf`, so they agree
 * on whether it rains.
 */
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { nextRain, rain, rainOf } from './activities.ts';

const FRAME = 'RedPacketRainFrame';

/** It rains, and packets are left. */
function checkRedPacketRain(activity: object): boolean {
  const record = activity as FunnyVo;
  // A rain whose packets are all caught gives no dot.
  return !!rainOf(record) && record.bagList.some(({ status }) => status === BagStatus.CLAIMABLE);
}

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkRedPacketRain(activity: object): boolean;
  }
}

export default defineFeature({
  activities: [rain],
  frames: { [FRAME]: () => import('./RedPacketRainFrame.ts') },
  rules: { checkRedPacketRain },
  entries: [
    {
      bar: 'top',
      type: 'red_packet_rain',
      family: 'festival',
      label: 'rain_entry',
      open: () => App.ui.openMain(FRAME),
      activity: rain,
      // The second the entry counts to. With a rain from 12:00 to 12:15 it is 12:00 at 11:50, and
      // 12:15 at 12:05. With no record or no further rain it is 0.
      until: () => {
        const [record] = App.funny.running(rain);
        return (record && (rainOf(record)?.end ?? nextRain(record))) || 0;
      },
    },
  ],
});
