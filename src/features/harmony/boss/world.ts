import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { hasBit, withBits } from '#core/hasBit';
import type { RankVO } from '#core/ranks/records';
import { type Ranking, rankPlayers, renewScore, withoutAsker } from '#core/ranks/world';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import { give, pay } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { sendLeft } from '#server/core/mailBook';
import type { Fighter } from '#server/core/mapFighters';
import { usedToday } from '#server/core/mapRoom';
import { role } from '#server/core/records';
import { ringAt } from '#server/core/ringAt';
import { rankingOf, roomOf } from '#server/core/rooms';
import { defineWorld, slice } from '#server/defineWorld';
import { looking } from '#server/Keeper';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { whole } from '#server/values';
import { familiesOf, familyOf } from '../../family/state/sample/families.ts';
import {
  baseCount,
  DAMAGE_UNIT,
  FIGHT_LASTS,
  FIRST_PLACE,
  HARMONY_MAP,
  HARMONY_MAP_ID,
  HarmonyRank,
  hours,
  MIGHT,
  Preview,
  purchases,
  stagePreview,
  stageTargets,
} from './rules.ts';
import { beings, fightReward } from './sample.ts';

const { HarmonyMsgProxy: Ask } = Outgoing;
const { HarmonyMsgProxy: Tell } = Incoming;

const COMPANY = 3;
const PODIUM = 3;
const REVIVAL = 8;
/** The life of so many ordinary bosses; others take a part of it each hour, and leave the end to those who are played. */
const LIVES = 30;
const HOUR = 3600;
const AN_HOUR = 0.1;
const REST = 0.2;
/** Seconds until a fallen one is back. */
const RETURNS = 1800;
/** What the strongest made-up player does in a day. */
const BEST = 40 * DAMAGE_UNIT;
/** Whoever looks at it sees so many steps on the boss's way down. */
const STEPS = 20;

const own = slice('harmonyBoss', () => ({ used: 0, bought: 0, damage: 0, claimed: 0 }));
const realms = slice('harmonyBosses', () => ({ left: 1, since: 0, backAt: 0, fallen: 0 }));
/** Who was best on the last day, by its first second. */
const lastDays = slice('harmonyLastDay', () => ({ day: 0, best: [] as RankVO[] }));
/** What made-up players have done beside real ones in one fight of the day, by their ids. */
const helpers = slice('harmonyHelpers', () => ({ day: 0, best: {} as Record<number, number> }));

const windowOf = (player: Player) => {
  const [from, to] = hours();
  const midnight = dayStart(player.game.clock.second());
  return { start: midnight + from, end: midnight + to };
};

/** The realm's boss as it stands now. */
function bossOf(player: Player) {
  const boss = realms(player.realm);
  const now = player.game.clock.second();
  if (boss.backAt && boss.backAt <= now) Object.assign(boss, { left: 1, since: now, backAt: 0 });
  boss.since ||= now - 2 * HOUR;
  const passed = Math.floor((now - boss.since) / HOUR);
  boss.since += passed * HOUR;
  if (!boss.backAt) boss.left = Math.max(Math.min(boss.left, REST), boss.left - passed * AN_HOUR);
  return boss;
}

/** Each one that falls makes way for the next. */
const kindOf = (player: Player) => 1 + (bossOf(player).fallen % beings.length);

function foe(player: Player) {
  const { name = '', res } = TemplateManager.getHarmonyBoss(kindOf(player)) ?? {};
  const one = foeOf({ name, res }, role(player).chapter, LIVES);
  return { ...one, attr: { ...one.attr, hp: one.attr.hp * MIGHT } };
}

/** Two days take turns: for some seconds after midnight the scores of the last one are still known. */
const keyOf = (day: number) => `${HarmonyRank.PERSONS} ${Math.floor(day / DAY_SECONDS) % 2}`;

/** Whoever stays away still has the damage of the day on which he was there last. */
const persons = (player: Player, day = player.game.clock.today()) =>
  rankPlayers(
    player,
    keyOf(day),
    (one) => (one.record.day === day ? Math.floor(own.seen(one).damage) : 0),
    // Nobody has done less in a day than in one of its fights.
    ({ id, strength }) => Math.max(Math.floor(BEST * strength ** 2), helped(player.realm, day)[id] ?? 0),
  );

function helped(realm: Realm, day: number): Record<number, number> {
  const { day: known, best } = helpers.seen(realm);
  return known === day ? best : {};
}

function help({ game, realm }: Player, { id, damage }: Fighter): void {
  const day = game.clock.today();
  const best = helped(realm, day);
  Object.assign(helpers(realm), { day, best: { ...best, [id]: Math.max(best[id] ?? 0, damage) } });
}

/** A new day begins with nobody's damage: the first who was there on the last one keeps what was. */
function keepBest(player: Player): void {
  const { day } = player.record;
  const last = lastDays(player.realm);
  if (last.day < day) Object.assign(last, { day, best: persons(player, day).list.slice(0, PODIUM) });
}

/** Once the boss sleeps the day's ranking stands; in the morning that of the day before. */
function lastRound(player: Player): Ranking {
  const isOver = player.game.clock.second() > windowOf(player).end;
  const { best } = lastDays(player.realm);
  return withoutAsker(isOver || !best.length ? persons(player).list.slice(0, PODIUM) : best);
}

function families(player: Player) {
  const { list } = persons(player);
  const all = Object.values(familiesOf(player.realm)).map(({ id, name, offices }) => ({
    uid: id,
    name,
    score: list.reduce((sum, { uid, score }) => sum + (Number(uid) in offices ? score : 0), 0),
  }));
  const ranked = all
    .filter(({ score }) => score > 0)
    .sort((one, other) => other.score - one.score)
    .map((one, index) => ({ ...one, rank: index + 1 }));
  const me = ranked.find(({ uid }) => uid === familyOf(player)?.id);
  return { list: ranked, place: me?.rank ?? 0, score: me?.score ?? 0 };
}

const attacksLeft = (player: Player) => baseCount() + own(player).bought - own(player).used;

const leaderFor = (player: Player): RankVO | undefined => persons(player).list[0];

const tell = (player: Player): void => tellBoss(player, leaderFor(player));

/** What the player has done today. His client adds what the fight that goes on brings from now on. */
const damageOf = (player: Player) => ({ damage: own(player).damage, counted: rankingOf(player).score });

function tellBoss(player: Player, leader?: RankVO): void {
  const { left, backAt } = bossOf(player);
  const { hp } = foe(player).attr;
  const { bought, claimed } = own(player);
  player.send(Tell.harmonyBossUpdate, {
    bossInfo: {
      id: kindOf(player),
      initHp: hp,
      hp: backAt ? 0 : Math.ceil(hp * left),
      x: backAt,
      count: attacksLeft(player),
      buy_count: bought,
      ...(leader && { name: leader.name, damage: leader.score }),
    },
    ...damageOf(player),
    bossstage: claimed,
  });
}

/** Who has opened the page of the boss. */
const watchers = new WeakSet<Player>();

/**
 * Whoever fights it sees it himself, and hears the rest when his time is over. Others hear when it falls and comes back;
 * its wounds are for those who look at it.
 */
function tellOthers({ game, id }: Realm, hasTurned: boolean): void {
  const others = game.players
    .online(id)
    .filter((one) => (hasTurned || watchers.has(one)) && roomOf(one)?.map.type !== HARMONY_MAP);
  if (!others.length) return;
  looking(() => {
    // They all read of the same leader: a ranking for each of them would halt the server.
    const leader = leaderFor(others[0]);
    for (const one of others) tellBoss(one, leader);
  });
}

/** It is down for everybody, and all hear when it is back. */
function fall(player: Player): void {
  const boss = bossOf(player);
  boss.fallen++;
  boss.backAt = player.game.clock.second() + RETURNS;
  awaitBoss(player.realm);
}

const awaitBoss = (realm: Realm): void =>
  ringAt(realm, 'the Dissonance', realms.seen(realm).backAt, () => tellOthers(realm, true));

function buy(player: Player): void {
  const { limit, price } = purchases(role(player).vipGrade);
  // Bought attacks are gone with the day.
  if (Math.max(player.game.clock.second(), bossOf(player).backAt) > windowOf(player).end)
    player.notice('harmony_closed');
  else if (own(player).bought >= limit) player.notice('shop31');
  else if (!pay(player, { tid: StaticData.TID_JADE_ID, count: price })) player.notice('moneyType6');
  else own(player).bought++;
  tell(player);
}

function claim(player: Player, stage: number): void {
  const book = own(player);
  const target = stageTargets()[stage - 1] ?? Number.POSITIVE_INFINITY;
  if (hasBit(book.claimed, stage - 1)) player.notice('turnupboss08');
  else if (book.damage < target * DAMAGE_UNIT) player.notice('firstcharge004');
  else {
    book.claimed = withBits(book.claimed, [stage - 1]);
    give(player, TemplateManager.getPreviewByKey(stagePreview(target)), { show: true });
  }
  tell(player);
}

/** What the damage of the day has brought and nobody has fetched comes by mail. */
function sendUnclaimed(player: Player): void {
  const { damage, claimed } = own(player);
  const left = stageTargets().filter(
    (target, index) => !hasBit(claimed, index) && damage >= target * DAMAGE_UNIT,
  );
  sendLeft(
    player,
    left.flatMap((target) => amountsOf(TemplateManager.getPreviewByKey(stagePreview(target)))),
    'harmony_title',
  );
}

export default defineWorld({
  login: {
    counters: (player) => {
      awaitBoss(player.realm);
      tell(player);
    },
  },
  midnight: keepBest,
  newDay: (player) => {
    sendUnclaimed(player);
    Object.assign(own(player), { used: 0, bought: 0, damage: 0, claimed: 0 });
    tell(player);
  },
  rankings: {
    [HarmonyRank.PERSONS]: persons,
    [HarmonyRank.FAMILIES]: families,
    [HarmonyRank.LAST]: lastRound,
  },

  requests: {
    [Ask.sendHarmonyBoss]: (player, operation) => {
      watchers.add(player);
      if (whole(operation, 1, 2) === 2) buy(player);
      else tell(player);
    },
    [Ask.sendHarmonyBossStage]: (player, stage) => claim(player, whole(stage, 1, stageTargets().length)),
  },

  rooms: {
    [HARMONY_MAP]: {
      passes: true,
      shared: true,
      equal: true,
      company: COMPANY,
      might: MIGHT,
      lasts: () => FIGHT_LASTS,
      ownTime: true,
      revival: REVIVAL,
      refusal(player) {
        const now = player.game.clock.second();
        const { start, end } = windowOf(player);
        if (now < start || now > end) return 'harmony_closed';
        if (bossOf(player).backAt) return 'southrelic26';
        return attacksLeft(player) > 0 ? undefined : 'harmony_boss_1';
      },
      foes(player, _map, pass) {
        if (pass > 1) return [];
        const one = foe(player);
        return [{ ...one, left: Math.ceil(one.attr.hp * bossOf(player).left) }];
      },
      came: (player) => void own(player).used++,
      brokenOff: (player, _map, run) => {
        own(player).used -= usedToday(player, run);
      },
      isThere: (player, _map, { until }) =>
        player.send(Tell.harmonyBossUpdate, { until, ...damageOf(player) }),
      struck(player, by, { attr }, _taken, done) {
        // It counts at once, also for whoever leaves before the end.
        if (by.player) own(by.player).damage += done;
        else help(player, by);
        const boss = bossOf(player);
        const before = boss.left;
        boss.left = attr.lefthp / attr.maxhp;
        if (attr.lefthp <= 0 && !boss.backAt) fall(player);
        if (Math.ceil(STEPS * before) === Math.ceil(STEPS * boss.left)) return;
        if (by.player) renewScore(by.player, keyOf(player.game.clock.today()));
        tellOthers(player.realm, !!boss.backAt);
      },
      reward(player, _map, place) {
        const rewards = JSON.parse(TemplateManager.getPreviewByKey(FIRST_PLACE) ?? '{}');
        return amountsOf([
          ...amountsOf(fightReward),
          ...(bossOf(player).backAt
            ? amountsOf(TemplateManager.getPreviewByTypeId(Preview.BOSS, 1) ?? '')
            : []),
          ...(place === 1 ? [{ tid: rewards[HARMONY_MAP_ID], count: 1 }] : []),
        ]);
      },
      won: (player) => {
        tell(player);
        deed(player, Deed.BOSS);
      },
      lost: tell,
    },
  },
});
