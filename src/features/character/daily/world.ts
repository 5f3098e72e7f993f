import { plentyAt } from '#content/powers';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { role } from '#server/core/records';
import { defineWorld, mirror, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { GOLD_PIG, STONE } from './lines.ts';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
/** Whoever is back sooner was hardly away. */
const SHORTEST = MINUTE;
/** Then the character rests, too. */
const LONGEST = 12 * HOUR;

const NOTHING = { gold: 0, gp: 0, fairyism: 0, stone: 0, gwz: 0, time: 0 };

/** What waits for the player. */
const earnings = mirror('offlineRevenue', Incoming.PlayerMsgProxy.offLineUpdate, () => ({
  ...NOTHING,
  grade: 0,
  isFirst: 0,
}));

/** The second at which the player left; 0 while the player is there. */
const absence = slice('absence', () => ({ since: 0 }));

export default defineWorld({
  requests: {
    [Outgoing.PlayerMsgProxy.message31008]: (player) => {
      const { gold, gp, fairyism, stone, gwz, time } = earnings(player);
      if (time) {
        player.send(Incoming.CommonMsgProxy.serverAlert, ['s13']);
        earnings.change(player, { ...NOTHING, grade: role(player).grade, isFirst: 1 });
        give(player, [
          { tid: StaticData.TID_GOLD_ID, count: gold },
          { tid: StaticData.TID_EXP_ID, count: gp },
          { tid: StaticData.TID_FAIRYISM_ID, count: fairyism },
          { tid: STONE, count: stone },
          { tid: GOLD_PIG, count: gwz },
        ]);
      } else earnings.tell(player);
    },
  },

  leave: (player) => {
    absence(player).since = player.game.clock.second();
  },

  login: {
    counters: (player) => {
      earnWhileAway(player);
      earnings.tell(player);
    },
  },

  starts: {
    /** `away:600`: the player comes back after so many seconds. */
    away: (player, seconds) => {
      absence(player).since = player.game.clock.second() - whole(Number(seconds));
    },
  },
});

/** Adds to what already waits. */
function earnWhileAway(player: Player): void {
  const { since } = absence(player);
  absence(player).since = 0;
  const away = Math.min(player.game.clock.second() - since, LONGEST);
  if (!since || away < SHORTEST) return;
  const { chapter, grade } = role(player);
  const own = earnings(player);
  const earned = (perHour: number) => Math.floor((perHour * away) / HOUR);
  Object.assign(own, {
    gold: own.gold + earned(2400 + 240 * chapter),
    gp: own.gp + earned(1200 + 480 * chapter),
    fairyism: own.fairyism + earned(360 + 24 * chapter),
    stone: own.stone + earned(6 * plentyAt(chapter)),
    gwz: own.gwz + earned(plentyAt(chapter)),
    time: own.time + away,
    grade,
  });
}
