import type { MapData } from '#content/define';
import { seededRandom } from '#core/seededRandom';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import type { Foe } from '#server/core/mapRoom';
import { mapData } from '#server/core/maps';
import { role } from '#server/core/records';
import { bossDrops, roadDrops } from '#server/core/roadDrops';
import { enterRoom, leaveRoom, roomOf } from '#server/core/rooms';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { record, whole } from '#server/values';
import { bandOf, bossAttr } from '../formulas/foes.ts';
import { chapterBossMapId, chapterMapId } from '../mapIds.ts';
import { SceneType } from '../SceneType.ts';
import { masterOf } from './sample/countries.ts';

const { MapMsgProxy: Ask } = Outgoing;
const { MapMsgProxy: Tell } = Incoming;

/** Drops are luck, and nothing of a fight depends on them. */
const luck = seededRandom(Math.random() * 2 ** 32);

/** A boss that many fight at once has the life of so many. */
const MANY = 4;

export default defineWorld({
  requests: {
    [Ask.mapEnter]: (player, mapId, x, y) => {
      const map = whole(mapId, 1);
      if (!enterRoom(player, map, whole(x), whole(y))) player.send(Tell.mapEnterOver, { mapid: map, x, y });
    },
    [Ask.mapExit]: leaveRoom,
    [Ask.mapAttack]: (player, _uid, skill, hits) => {
      for (const hit of Array.isArray(hits) ? hits.slice(0, 1) : []) {
        const { id, v } = record(hit);
        roomOf(player)?.hit(player, whole(id), whole(skill), whole(v));
      }
    },
    // Each hit on a boss asks for drops of no node.
    [Ask.mapDrop]: (player, node) => {
      if (node !== null && node !== undefined) clearNode(player, whole(Number(node)));
    },
    [Ask.realmDrop]: (player) => drop(player),
  },

  leave: (player) => roomOf(player)?.lose(player),

  rankings: {
    [RankType.boss_damage]: (player) => roomOf(player)?.ranking(player) ?? { list: [], place: 0, score: 0 },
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
      foes: (player, map) => [{ ...masterFor(role(player).chapter, MANY), ...middleOf(map) }],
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
  drop(player);
  if (!foes) return;
  deed(player, Deed.KILL, foes);
  deed(player, Deed.STAGE);
}

function drop(player: Player): void {
  const goods = roadDrops(player, luck);
  give(player, goods);
  player.send(
    Tell.mapDropGoods,
    goods.map(({ tid, count }) => ({ id: tid, count })),
  );
}

/** A big skill takes at least that much from anybody. */
const BIG_SKILL = 10_000;

/** How many big skills a fight against a master sees. In the first chapters the first one is ready at once. */
function bigSkillsIn(chapter: number): number {
  if (chapter === 1) return 1;
  return chapter <= StaticData.POWER_CH ? 3 : 2;
}

function masterFor(chapter: number, lives = 1): Foe {
  const { BOSS_ATTR } = StaticData;
  const { gwAttrDic, dbAttrDic, ...attr } = bossAttr(bandOf(BOSS_ATTR, chapter), chapter);
  return {
    ...masterOf(chapter),
    attr: { ...attr, hp: (attr.hp + BIG_SKILL * bigSkillsIn(chapter)) * lives },
  };
}

function middleOf({ role: { nodes } }: MapData): { x: number; y: number } {
  const { x = 0, y = 0 } = nodes[0]?.paths.at(-1) ?? {};
  return { x, y };
}
