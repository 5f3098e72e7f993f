import { personOf } from '#core/chat/sample/people';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';
import { refill } from '#core/time/refill';
import { give } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { cards, counters, rebirth } from '#server/core/records';
import { ringAt } from '#server/core/ringAt';
import { maySweep, roomOf } from '#server/core/rooms';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { whole } from '#server/values';
import { DropPlace } from '../../campaign/hub/activity.ts';
import { extraDrop } from '../../campaign/hub/world.ts';
import type { BossReport } from '../../campaign/state/Bosses.ts';
import { groupOf, isMaster, SHURA_MAP, SPOILS, TALES } from './rules.ts';
import { chapterOf } from './sample.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Hears which boss of tales a player has defeated, and how often at once. */
    talesWon?: (player: Player, boss: number, count: number) => void;
  }
}

const { taleBossList, taleBossInfo, bossRelive } = Incoming.CampaignMsgProxy;

/** Seconds for which a boss stays down. */
const DOWN = 600;
/** Made for so many fighters, of whom so many are made up. */
const LIVES = 2;
const COMPANY = 2;
const FULL = 100;
const KIND = 100_000;

/**
 * How each boss stands, for all players of a realm: what it has left in percent, until when it is down, and who was the
 * first to beat it, by his id. Older worlds have kept his name.
 */
const states = slice(
  'taleBosses',
  () => ({}) as Record<number, { life: number; until: number; first: number | string }>,
);

const bosses = () => Object.values(templates.multiboss ?? {});
const bossAt = (mapId: number) => bosses().find(({ mapid }) => mapid === mapId);

function stateOf(player: Player, tid: number) {
  const known = states(player.realm);
  known[tid] ??= { life: FULL, until: 0, first: 0 };
  const state = known[tid];
  if (state.until && state.until <= player.game.clock.second())
    Object.assign(state, { life: FULL, until: 0 });
  return state;
}

/** A master stands as the first one of his group. */
function reportOf(player: Player, tid: number): BossReport {
  const { life, until, first } = stateOf(player, isMaster(tid) ? tid + 1 : tid);
  const fn = typeof first === 'string' ? first : personOf(player, first)?.name;
  return { tid, h: life, atktime: until, fn: fn ?? '' };
}

const tellBosses = (player: Player) =>
  player.send(
    taleBossList,
    bosses().map(({ tid }) => reportOf(player, tid)),
  );

const talesOf = (player: Player) => {
  const { mbc = TALES.most, mbt = 0 } = counters(player);
  return refill({ count: mbc, since: mbt, ...TALES }, player.game.clock.second());
};

/** Challenges that have come back meanwhile are there, and so many more, or fewer. */
function changeTales(player: Player, more = 0): void {
  const { count, since } = talesOf(player);
  counters.change(player, { mbt: since, mbc: count + more });
}

/** Lets all hear who count it. */
function tellWon(player: Player, tid: number, count = 1): void {
  deed(player, Deed.BOSS, count);
  deed(player, Deed.TALE, count);
  for (const won of player.game.contributions('talesWon')) won(player, tid, count);
}

const isReached = (player: Player, { conval = 0 }: BossTemp) => rebirth(player)[1] >= conval;

const spoilsOf = (player: Player, { tid }: BossTemp) => [
  ...amountsOf(TemplateManager.getPreviewByTypeId(SPOILS, tid) ?? ''),
  ...extraDrop(player, DropPlace.TALE),
];

/** It is down for everybody, and all whom it concerns hear when it is back. */
function fall(player: Player, { tid }: BossTemp): void {
  const { game, realm } = player;
  const state = stateOf(player, tid);
  if (state.until) return;
  Object.assign(state, { life: 0, until: game.clock.second() + DOWN, first: state.first || player.id });
  tellAll(realm, tid);
  awaitBosses(realm);
}

function awaitBosses(realm: Realm): void {
  for (const [boss, { until }] of Object.entries(states.seen(realm)))
    ringAt(realm, `boss of tales ${boss}`, until, () => {
      tellAll(realm, Number(boss));
      for (const other of realm.game.players.online(realm.id))
        if (talesOf(other).count > 0) other.send(bossRelive, Number(boss));
    });
}

function tellAll(realm: Realm, tid: number): void {
  const changed = bosses().filter((boss) => groupOf(boss.tid) === groupOf(tid));
  for (const other of realm.game.players.online(realm.id))
    for (const boss of changed) other.send(taleBossInfo, reportOf(other, boss.tid));
}

export default defineWorld({
  login: {
    player: (player) => {
      const { count, since } = talesOf(player);
      Object.assign(counters(player), { mbc: count, mbt: since });
    },
    counters: (player) => {
      awaitBosses(player.realm);
      tellBosses(player);
    },
  },
  screenData: {
    ShuraFrame: (player) => {
      tellBosses(player);
      changeTales(player);
    },
  },

  uses: {
    [Math.trunc(StaticData.TID_GOODS_500420001 / KIND)]: (player, { count }) => {
      changeTales(player, count);
      return true;
    },
  },

  requests: {
    [Outgoing.CampaignMsgProxy.sweepTales]: (player, mapId, times) => {
      const boss = bossAt(whole(mapId));
      const count = whole(times, 1);
      if (!cards(player).o3) player.notice('rewardhal27');
      else if (!boss || !isReached(player, boss)) player.notice('shura3');
      else if (talesOf(player).count < count) player.notice('215');
      else if (maySweep(player)) {
        changeTales(player, -count);
        tellWon(player, boss.tid, count);
        const won = Array.from({ length: count }, () => spoilsOf(player, boss)).flat();
        give(player, won, { show: true });
      }
    },
  },

  rooms: {
    [SHURA_MAP]: {
      shared: true,
      company: COMPANY,
      refusal: (player, { mapId }) => {
        const boss = bossAt(mapId);
        if (!boss || !isReached(player, boss)) return 'shura3';
        if (talesOf(player).count <= 0) return '215';
        return stateOf(player, boss.tid).until ? 'turnupboss03' : undefined;
      },
      foes: (player, { mapId }) => {
        const boss = bossAt(mapId)!;
        const foe = foeOf(boss, chapterOf(boss.tid), LIVES);
        return [{ ...foe, left: Math.ceil((foe.attr.hp * stateOf(player, boss.tid).life) / FULL) }];
      },
      came: (player) => changeTales(player, -1),
      brokenOff: (player) => changeTales(player, 1),
      struck: (player, _by, { attr }) => {
        const boss = bossAt(roomOf(player)?.map.mapId ?? 0);
        // Who leaves it wounded finds it so, or somebody else does.
        if (boss && attr.lefthp > 0)
          stateOf(player, boss.tid).life = Math.ceil((FULL * attr.lefthp) / attr.maxhp);
      },
      reward: (player, { mapId }) => spoilsOf(player, bossAt(mapId)!),
      won: (player, { mapId }) => {
        const boss = bossAt(mapId)!;
        tellWon(player, boss.tid);
        fall(player, boss);
      },
      // It keeps its wounds for whoever looks at it now.
      lost: (player, { mapId }) => tellAll(player.realm, bossAt(mapId)!.tid),
    },
  },
});
