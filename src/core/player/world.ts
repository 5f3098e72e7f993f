import { Outgoing } from '#core/tables/messages';
import { defineWorld, slice } from '#server/defineWorld';
import { whole } from '#server/values';

/** How far new players come, for whoever runs the server. */
const novice = slice('novice', () => ({ progress: 0 }));

export default defineWorld({
  requests: {
    [Outgoing.PlayerMsgProxy.noviceProgress]: (player, point) => {
      const own = novice(player);
      own.progress = Math.max(own.progress, whole(point));
    },
  },
});
