import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { role } from '#server/core/records';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** How much more foes teach this player, in tenths of a percent. */
    experience?: (player: Player) => number;
  }
}

/** How far new players come, for whoever runs the server. */
const novice = slice('novice', () => ({ progress: 0 }));

/** What a foe of a chapter teaches. */
const experienceFrom = (chapter: number) => 20 + 8 * chapter;

export default defineWorld({
  deeds: (player, kind, count) => {
    if (kind !== Deed.KILL) return;
    const more = player.game.contributions('experience').reduce((sum, bonus) => sum + bonus(player), 0);
    const taught = count * experienceFrom(role(player).chapter) * (1 + more / 1000);
    give(player, { tid: StaticData.TID_EXP_ID, count: Math.round(taught) });
  },

  requests: {
    [Outgoing.PlayerMsgProxy.noviceProgress]: (player, point) => {
      const own = novice(player);
      own.progress = Math.max(own.progress, whole(point));
    },
  },
});
