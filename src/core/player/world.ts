import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { role } from '#server/core/records';
import { defineWorld, slice } from '#server/defineWorld';
import { whole } from '#server/values';

/** How far new players come, for whoever runs the server. */
const novice = slice('novice', () => ({ progress: 0 }));

/** What a foe of a chapter teaches. */
const experienceFrom = (chapter: number) => 20 + 8 * chapter;

export default defineWorld({
  deeds: (player, kind, count) => {
    if (kind !== Deed.KILL) return;
    give(player, { tid: StaticData.TID_EXP_ID, count: count * experienceFrom(role(player).chapter) });
  },

  requests: {
    [Outgoing.PlayerMsgProxy.noviceProgress]: (player, point) => {
      const own = novice(player);
      own.progress = Math.max(own.progress, whole(point));
    },
  },
});
