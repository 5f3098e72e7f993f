/*
 * Hooks souls into the server's world: the requests a player may send, what a grown player already
 * owns, and what the road and its bosses drop. Chapters run through it all: SOUL_CHAPTER and the
 * chapter lists for guides, rings and crystal ages decide both the drops and what a grown player
 * gets. The state itself lies in the soul books, which requests, growth and attributes share.
 */
import { partsOf } from '#core/growth/attributes';
import { raiseState } from '#core/growth/raiseState';
import { Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { raiserOf } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { role } from '#server/core/records';
import { risingDrops } from '#server/core/roadDrops';
import { defineWorld } from '#server/defineWorld';
import { whole } from '#server/values';
import { CRYSTAL, FINISHED } from './crystals.ts';
import { armourParts } from './growth/armour.ts';
import { forceSkills } from './growth/force.ts';
import { ARMOUR_GOODS, armourFinds } from './sample/armour.ts';
import { bornCrystal, grownCrystals, lock, wear } from './sample/crystalBooks.ts';
import { agesFrom, crystalId, finishedId, PLACES, SOUL_CHAPTER } from './sample/crystals.ts';
import { guideTrail, UP_GOODS } from './sample/guides.ts';
import { books, soulAttributes, soulPower, tellAll } from './sample/soulBook.ts';
import { souls } from './sample/soulBooks.ts';
import { soulPills } from './sample/souls.ts';

const { SoulMsgProxy: Ask } = Outgoing;
const { TID_GOODS_305701601: FORCE, TID_GOODS_305801601: CORE } = StaticData;
/**
 * Used as a chapter, not as an age: from here on bosses can also drop finished crystals.
 */
const LAST_AGE = 240;

/**
 * Reads the ids of a message. Anything but an array counts as an empty list, and a list is cut to
 * one id for each place before its entries are read as numbers.
 */
const idsOf = (value: unknown): number[] =>
  (Array.isArray(value) ? value : []).slice(0, PLACES.length).map((id) => whole(id));

export default defineWorld({
  requests: {
    ...joinRequests(...Object.values(books)),
    [Ask.sendSoulCrystals]: (player, soul, ids) => {
      if (!wear(player, whole(soul), idsOf(ids))) player.notice('soul31');
    },
    // Only the number 1 locks. Any other value, a missing one too, unlocks.
    [Ask.lockOneSoul]: (player, id, locked) => lock(player, whole(id), locked === 1),
  },
  born: { [CRYSTAL]: bornCrystal, [FINISHED]: bornCrystal },
  kept: (player) => souls(player).locked,
  login: { counters: tellAll },
  attributes: soulAttributes,
  soulYears: (player) => souls(player).info.soulYear,
  ranks: { [RankType.rank_soul]: soulPower },
  shown: (player) => ({ player: { soulYear: souls(player).info.soulYear, soulCap: soulPower(player) } }),
  // Brings a player who starts at a later chapter to what fits that chapter. Up to and including
  // SOUL_CHAPTER nothing is given, because souls only begin to drop there.
  grown(player) {
    const { chapter } = role(player);
    if (chapter <= SOUL_CHAPTER) return;
    grownCrystals(player);
    for (const book of [books.force, books.pills]) book.grown(player);
    // Skills cost nothing.
    for (const skill of partsOf(forceSkills))
      if (raiseState(forceSkills, skill, 1, raiserOf(player)).is === 'ready')
        books.skills.raise(player, skill);
    // Turns a trail into part numbers counted from 1, keeping those whose chapter is already
    // behind the player. With chapters 3, 8 and 12 and a player in chapter 8 this gives [1], as
    // the current chapter doesn't count yet.
    const found = (trail: readonly { from: number }[]) =>
      trail.flatMap(({ from }, index) => (from < chapter ? index + 1 : []));
    books.guides.grown(player, found(guideTrail));
    books.rings.grown(player, found(armourFinds.rings));
    // What rises as a whole is raised evenly.
    for (const book of [books.armour, books.armourEvolution])
      for (const part of partsOf(armourParts)) book.grown(player, [part]);
    for (const book of [books.armourSuit, books.suits, books.evolutions]) book.grown(player);
  },
  starts: {
    /** `souls:50` gives so much of everything that souls, guides and armour are raised with. */
    souls: (player, text) => {
      const count = whole(Number(text), 1, 999);
      const goods = [
        ...[FORCE, CORE, UP_GOODS, ...soulPills, ...Object.values(ARMOUR_GOODS)],
        ...[...guideTrail, ...armourFinds.rings].map(({ tid }) => tid),
      ];
      give(
        player,
        goods.map((tid) => ({ tid, count })),
      );
      // The last age whose first chapter is reached, counted from 1. If ages began at chapters 5,
      // 20 and 40, chapter 25 would find index 1 and so age 2. Before the first of them the search
      // gives -1, so age 0, which is lifted to 1 below.
      const age = agesFrom.findLastIndex((from) => from <= role(player).chapter) + 1;
      give(
        player,
        PLACES.map((place) => ({ tid: crystalId(place, Math.max(age, 1)), count: 2 })),
      );
    },
  },
  drops: [
    // The first boss leaves a whole ring, and what melts it.
    ...PLACES.map((place) => ({
      goods: [crystalId(place, 2)],
      from: SOUL_CHAPTER,
      to: SOUL_CHAPTER,
      boss: 100,
    })),
    { goods: [CORE], from: SOUL_CHAPTER, to: SOUL_CHAPTER, boss: 100, count: 3 },
    { goods: [CORE], from: SOUL_CHAPTER + 1, boss: 50 },
    { goods: [FORCE], from: SOUL_CHAPTER, road: 12, boss: 100, count: 6 },
    ...[1, 2].flatMap(() =>
      agesFrom.map((from, age) => ({
        goods: PLACES.map((place) => crystalId(place, age + 1)),
        from: Math.max(from, SOUL_CHAPTER + 1),
        to: (agesFrom[age + 1] ?? Number.POSITIVE_INFINITY) - 1,
        boss: 100,
        road: 4,
      })),
    ),
    { goods: PLACES.map(finishedId), from: LAST_AGE, boss: 8 },
    { goods: soulPills, from: SOUL_CHAPTER + 1, boss: 40 },
    { goods: armourFinds.goods, from: SOUL_CHAPTER + 2, boss: 100, count: 4 },
    { goods: [ARMOUR_GOODS.star], from: SOUL_CHAPTER + 10, boss: 40, count: 2 },
    ...risingDrops(armourFinds.rings, { boss: 25 }),
    ...risingDrops(guideTrail, { boss: 25 }),
    { goods: [UP_GOODS], from: 40, boss: 40, count: 2 },
  ],
});
