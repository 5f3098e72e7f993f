/*
 * Sets up video sharing on the server: an activity book with prizes and priced bags, and a set of
 * tasks kept under the key `shareV`. `begin` offers those tasks on each new day, and at login it
 * fills in for a player who has none. A claimed task gives its goods first and then tells the
 * player how that task stands.
 */
import { activityBook } from '#server/core/activityBook';
import { give } from '#server/core/bag';
import { claimKept, offerTasks, tasksOf, tellTasks } from '#server/core/taskBook';
import { templates } from '#server/core/templates';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { REWARDS, shareVideo } from './activity.ts';
import { GIFTS, PRIZES, videoTasks } from './sample.ts';

const book = activityBook(shareVideo, {
  name: 'share_video',
  runs: { days: 7, every: 7 },
  describe: 'video_title',
  p5: PRIZES,
  bags: GIFTS.map(([price, goods, times]) => ({ price, need: price, goods, times })),
});

/** The tasks begin anew every day. */
function begin(player: Player): void {
  offerTasks(
    player,
    'shareV',
    videoTasks.map(({ tid }) => Number(tid)),
  );
}

/**
 * The login check offers tasks only when the list is empty, so tasks already there are not offered
 * again.
 */
export default defineWorld({
  activities: [book],
  lapses: { videoTasks: { name: 'video_title', claim: (player) => claimKept(player, 'shareV') } },
  newDay: begin,
  login: { tasks: (player) => void (tasksOf(player, 'shareV').length || begin(player)) },
  claimed: {
    shareV: (player, { tid }) => {
      give(player, templates.previewtemp?.[`${REWARDS}_${tid}`], { show: true });
      tellTasks(player, [tid]);
    },
  },
});
