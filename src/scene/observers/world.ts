import { freeRolls } from '#core/seededRandom';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { strengthAt } from '#server/core/foes';
import type { Foe } from '#server/core/mapRoom';
import { mapData } from '#server/core/maps';
import { reportFinds } from '#server/core/news';
import { role } from '#server/core/records';
import { bossDrops, roadDrops } from '#server/core/roadDrops';
import { endBrokenOff, enterRoom, leaveRoom, rankingOf, roomOf, tellFight, warOf } from '#server/core/rooms';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { pace } from '#server/pace';
import { BadRequest, record, whole } from '#server/values';
import { chapterBossMapId, chapterMapId } from '../mapIds.ts';
import { SceneType } from '../SceneType.ts';
import { masterOf } from './sample/countries.ts';

const { MapMsgProxy: Ask } = Outgoing;
const { MapMsgProxy: Tell } = Incoming;

/** Drops are luck, and nothing of a fight depends on them. */
const luck = freeRolls();

/** The client fights on the road, and tells how it went. No fight is over sooner than that, whoever says so. */
const mayDrop = pace<Player>(10, 10_000);

type Drops = { id: number; count: number }[];

/** What was paid for a group of foes. */
interface Payment {
  node: number;
  goods: Drops;
  time: number;
  /** The connection ended soon after: the client may ask once more, and is only told. */
  isOpen: boolean;
}
const paid = new WeakMap<Player, Payment[]>();

/** A client notices within that time that nobody answers. */
const UNNOTICED = 15_000;
const isRecent = (player: Player, { time }: Payment) => player.game.clock.now() - time < UNNOTICED;

/** A boss that many fight at once has the life of so many. */
const MANY = 4;

export default defineWorld({
  requests: {
    [Ask.mapEnter]: (player, mapId, x, y) => {
      const map = whole(mapId, 1);
      if (!enterRoom(player, map, whole(x), whole(y)))
        player.send(Tell.mapEnterOver, { mapid: map, x: whole(x), y: whole(y) });
    },
    [Ask.mapExit]: leaveRoom,
    [Ask.mapMove]: (player, x, y) => warOf(player)?.move(player, whole(x), whole(y)),
    [Ask.mapAttack]: (player, uid, skill, hits) => {
      for (const hit of Array.isArray(hits) ? hits.slice(0, 1) : []) {
        const { id, v } = record(hit);
        roomOf(player)?.hit(player, whole(id), whole(skill), whole(v), Number(uid));
      }
    },
    // Each hit on a boss asks for drops of no node.
    [Ask.mapDrop]: (player, node) => {
      if (node !== null && node !== undefined) clearNode(player, whole(Number(node)));
    },
    [Ask.realmDrop]: (player) => drop(player),
  },

  login: { bag: endBrokenOff, tasks: tellFight },
  leave: (player) => {
    roomOf(player)?.lose(player);
    for (const payment of paid.get(player) ?? []) payment.isOpen = isRecent(player, payment);
  },

  rankings: {
    [RankType.boss_damage]: rankingOf,
  },

  rooms: {
    [SceneType.CHAPTER_BOSS]: {
      announced: true,
      foes: (player) => [masterFor(role(player).chapter)],
      reward: (player) => bossDrops(player, luck),
      won: (player, { mapId }) => {
        if (mapId === chapterBossMapId(role(player).chapter)) deed(player, Deed.CHAPTER_BOSS);
      },
    },
    [SceneType.MEETING]: {
      shared: true,
      company: 5,
      revival: 8,
      foes: (player) => [masterFor(role(player).chapter, MANY)],
      reward: (player, _map, place) => {
        const coins = { tid: StaticData.TID_GOLD_ID, count: Math.round(3000 / place) };
        return [coins, ...bossDrops(player, luck).slice(1, place === 1 ? 5 : 3)];
      },
      won: (player) => deed(player, Deed.BOSS),
    },
  },
});

/** A group of foes on the chapter's road lies behind the player. */
function clearNode(player: Player, id: number): void {
  const map = mapData(chapterMapId(role(player).chapter));
  const foes = map.nodes[id]?.monsters?.length ?? 0;
  const payments = paid.get(player) ?? [];
  const again = payments.findIndex(({ node, isOpen }) => isOpen && node === id);
  if (again >= 0) {
    player.send(Tell.mapDropGoods, payments.splice(again, 1)[0].goods);
    return;
  }
  const goods = drop(player);
  const last = payments.filter((payment) => !payment.isOpen && isRecent(player, payment));
  paid.set(player, [...last, { node: id, goods, time: player.game.clock.now(), isOpen: false }]);
  if (!foes) return;
  deed(player, Deed.KILL, foes);
  deed(player, Deed.STAGE);
}

function drop(player: Player): Drops {
  if (!mayDrop(player, player.game.clock.now())) throw new BadRequest('no group of foes falls that fast');
  const goods = roadDrops(player, luck);
  give(player, goods);
  reportFinds(player, goods);
  const drops = goods.map(({ tid, count }) => ({ id: tid, count }));
  player.send(Tell.mapDropGoods, drops);
  return drops;
}

function masterFor(chapter: number, lives = 1): Foe {
  return { ...masterOf(chapter), attr: strengthAt(chapter, lives) };
}
