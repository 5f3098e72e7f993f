import { plentyAt } from '#content/powers';
import { onceFor } from '#core/onceFor';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { role } from '#server/core/records';
import { withBonus } from '#server/core/roadDrops';
import { defineWorld, mirror, slice } from '#server/defineWorld';
import type { GameServer } from '#server/GameServer';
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

/** The second at which the player left; 0 while the player is there, in the run of the server that began at `run`. */
const absence = slice('absence', () => ({ since: 0, run: 0 }));
/** The last second of each run, by its first one, for as long as it matters. Nobody leaves a server that is killed. */
const runs = slice('runs', () => ({ until: {} as Record<number, number> }));
const run = onceFor(({ clock }: GameServer) => ({ from: clock.second() }));

function noteTime({ game, realm }: Pick<Player, 'game' | 'realm'>): void {
  const { until } = runs(realm);
  const now = game.clock.second();
  until[run(game).from] = now;
  for (const [from, end] of Object.entries(until)) if (end < now - LONGEST) delete until[Number(from)];
}

export default defineWorld({
  setup: (game) => {
    run(game);
    game.clock.everySeen(MINUTE * 1000, () => {
      for (const realm of new Set(game.players.online().map((player) => player.realm)))
        noteTime({ game, realm });
    });
  },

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
  const own = absence(player);
  const { from } = run(player.game);
  const now = player.game.clock.second();
  const wasCutOff = own.run > 0 && own.run !== from;
  const since = own.since || (wasCutOff ? (runs(player.realm).until[own.run] ?? now - LONGEST) : 0);
  Object.assign(own, { since: 0, run: from });
  noteTime(player);
  const away = Math.min(now - since, LONGEST);
  if (!since || away < SHORTEST) return;
  const { chapter, grade } = role(player);
  const waiting = earnings(player);
  const earned = (perHour: number) => Math.floor((perHour * away) / HOUR);
  Object.assign(waiting, {
    // The popup offers the cards that bring more.
    gold: waiting.gold + withBonus(player, earned(2400 + 240 * chapter)),
    gp: waiting.gp + earned(1200 + 480 * chapter),
    fairyism: waiting.fairyism + earned(360 + 24 * chapter),
    stone: waiting.stone + earned(6 * plentyAt(chapter)),
    gwz: waiting.gwz + earned(plentyAt(chapter)),
    time: waiting.time + away,
    grade,
  });
}
