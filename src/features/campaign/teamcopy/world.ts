import { type Person, personOf } from '#core/chat/sample/people';
import { TemplateManager } from '#core/data/TemplateManager';
import { onceFor } from '#core/onceFor';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { Measure } from '#core/tasks/deeds';
import { give, pay } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { journey } from '#server/core/journey';
import { hasSilverCard, role } from '#server/core/records';
import { maySweep, roomOf } from '#server/core/rooms';
import { isCaptain, TeamBook } from '#server/core/teamBook';
import { vipPrivilege } from '#server/core/vip';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { paysTwice } from '../hub/world.ts';
import { getPrice, prizesAt } from './rules.ts';
import { teamMap, waves } from './sample.ts';
import { MOST_TRIES, TEAM_COPY, TEAM_COPY_MAP, TEAM_SWEEP, WAVE } from './scene.ts';

const { TeamCopyMsgProxy: Ask } = Outgoing;
const { TeamCopyMsgProxy: Tell } = Incoming;

const SIZE = 3;
/** Seconds until a try comes back. */
const RECOVERY = 4 * 3600;
const MORE = 203;
/** Each wave is made for players of so many chapters further on. */
const STEP = 4;
/** Members start as soon as the last one has taken a seat. */
const SETTLED = 1000;
/** Waves that players at the end of the road have seen. */
const FURTHEST = 40;

const copies = slice('teamCopy', () => ({ left: MOST_TRIES, bought: 0, record: 0, next: 0 }));

function tell(player: Player): void {
  const { left, bought, record, next } = copies(player);
  player.send(Tell.teamNum, [{ [TEAM_COPY]: left, hbc: bought, next }, { ctl: record }]);
}

/** Tries come back one after the other. */
function recover(player: Player): void {
  const now = player.game.clock.second();
  const { left, next } = copies.seen(player);
  if (left >= MOST_TRIES || now < next) return;
  const own = copies(player);
  while (own.left < MOST_TRIES && now >= own.next) {
    own.left++;
    own.next += RECOVERY;
  }
  tell(player);
}

function useTry(player: Player): void {
  const own = copies(player);
  if (own.left >= MOST_TRIES) own.next = player.game.clock.second() + RECOVERY;
  own.left--;
}

const teams: TeamBook = new TeamBook({
  size: SIZE,
  maps: () => [],
  mayFight: (player) => role.seen(player).chapter >= StaticData.TEAMCOPY_CH && copies.seen(player).left > 0,
  changed: (player, team) => {
    player.send(Tell.roomPlayerList, team?.members ?? []);
    if (team?.members.length === SIZE && !team.isGone && isCaptain(player, team))
      player.game.clock.after(SETTLED, () => {
        if (teams.teamOf(player) === team && team.members.length === SIZE && !team.isGone)
          teams.start(player);
      });
  },
  started: (player) => player.send(Tell.teamEnter, {}),
  refused: (player) => player.notice('campaign37'),
});

/** The chapter of the weakest player in a team. Whoever has fallen is no longer in it, and the others meet their own foes. */
function weakest(player: Player): number {
  const members = teams.teamOf(player)?.members ?? [];
  const players = members.flatMap(({ uid }) => player.game.players.get(uid) ?? []);
  return Math.min(...[player, ...players].map((one) => role.seen(one).chapter));
}

/** For whom the first foes were called. Whoever is far ahead of them sets no record by easier ones. */
const calledFor = new WeakMap<Player, number>();

/** The wave by which somebody is known: as strong as the last one, had he met his own foes. */
function ownWave(player: Player, pass: number): number {
  const { chapter } = role.seen(player);
  return Math.max(1, Math.floor(pass - (chapter - (calledFor.get(player) ?? chapter)) / STEP));
}

/** Who has done most in a fight, also when he has fallen and left before the others. */
const bests = onceFor((_room: object) => ({ uid: 0, score: -1 }));

function bestOf(player: Player): Person | undefined {
  const room = roomOf(player);
  if (!room) return personOf(player, player.id);
  const best = bests(room);
  const { list, score: own } = room.ranking(player);
  for (const { uid, score } of [...list, { uid: player.id, score: own }])
    if (Number(score) > best.score) Object.assign(best, { uid, score });
  return personOf(player, best.uid);
}

function end(player: Player, pass: number): void {
  const own = copies(player);
  useTry(player);
  own.record = Math.max(own.record, ownWave(player, pass));
  tell(player);
  deed(player, Deed.BOSS);
  deed(player, Deed.RISE);
  teams.leave(player);
}

export default defineWorld({
  login: {
    counters: (player) => {
      // The page that looked for company is gone.
      if (!roomOf(player)) teams.leave(player);
      tell(player);
    },
  },
  setup: (game) => {
    game.clock.every(60_000, () => {
      for (const player of game.players.online()) recover(player);
    });
  },
  newDay: (player) => {
    copies(player).bought = 0;
    recover(player);
    tell(player);
  },
  leave: (player) => teams.lost(player),

  requests: {
    [Ask.roomEnter]: (player, _none, mapId) => {
      if (whole(mapId) !== teamMap || role(player).chapter < StaticData.TEAMCOPY_CH)
        player.notice('campaign82');
      else if (copies(player).left <= 0) player.notice('campaign5');
      else teams.match(player, teamMap);
    },
    [Ask.roomExit]: (player) => teams.leave(player),

    [Outgoing.PlayerMsgProxy.teamAddCount]: (player) => {
      const own = copies(player);
      const most =
        Number(TemplateManager.getConfigValue(ConfigConst.TEAM_BUY_COUNT)) + vipPrivilege(player, MORE);
      const price = { tid: StaticData.TID_POINT_ID, count: getPrice(own.bought + 1) };
      if (own.left >= MOST_TRIES) player.notice('arena7');
      else if (own.bought >= most) player.notice('arena8');
      else if (!pay(player, price)) player.notice('moneyType6');
      else {
        own.left++;
        own.bought++;
        tell(player);
      }
    },
  },

  sweeps: {
    [TEAM_SWEEP]: (player) => {
      if (!maySweep(player)) return;
      const { left, record } = copies(player);
      if (left <= 0 || role(player).chapter < StaticData.TEAM_CLEAR_CH || !hasSilverCard(player)) {
        player.notice('campaign71');
        return;
      }
      give(player, prizesAt(record, paysTwice(player)), { show: true });
      useTry(player);
      tell(player);
      deed(player, Deed.BOSS);
    },
  },

  rooms: {
    [TEAM_COPY_MAP]: {
      refusal: (player) => {
        if (!teams.teamOf(player)?.isGone) return 'campaign34';
        return copies(player).left > 0 ? undefined : 'campaign5';
      },
      foes: (player, _map, pass) => {
        const [name, res] = waves[(pass - 1) % waves.length];
        return [foeOf({ name, res }, Math.max(1, weakest(player) - 12) + STEP * (pass - 1))];
      },
      came: (player) => void calledFor.set(player, weakest(player)),
      passes: true,
      passLasts: WAVE,
      passed: (player, _map, { pass }) => {
        // Whoever leaves in the next wave counts with what he has done up to here.
        bestOf(player);
        player.send(Tell.teamPass, { le: pass });
      },
      // A new page, or one that had lost the connection, finds them at a later wave.
      isThere: (player, _map, { pass, seconds }) => {
        if (seconds) player.send(Tell.teamPass, { le: pass });
      },
      lasts: () => StaticData.YMG_TOTAL_TIME,
      shared: (player) => teams.teamOf(player)?.id ?? player.id,
      company: (player) => teams.company(player),
      reward: (player, _map, _place, { pass }) => prizesAt(pass, paysTwice(player)),
      won: (player, _map, { pass }) => {
        const { name = player.name, sex = player.sex, card } = bestOf(player) ?? {};
        player.send(Tell.teamYmgResults, { name, head: Number(card?.head) || 1, sex });
        end(player, pass);
      },
      lost: (player, _map, { pass }) => {
        // Whoever leaves in the middle keeps what the waves behind him are worth.
        if (pass > 1) give(player, prizesAt(pass, paysTwice(player)), { show: true });
        end(player, pass);
      },
    },
  },

  measures: { [Measure.TEAM_COPY]: (player) => copies(player).record },
  ranks: { [RankType.team_ymg_pass]: (player) => copies(player).record },
  rivals: {
    [RankType.team_ymg_pass]: (strength, day) => Math.ceil(Math.min(FURTHEST, 6 + 2 * day) * strength),
  },

  grown: (player) => {
    copies(player).record = Math.round(FURTHEST * Math.sqrt(journey(player)));
    tell(player);
  },
});
