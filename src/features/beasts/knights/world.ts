/*
 * Keeps each player's knights, orders and cards on the server and answers the requests about them.
 * Requests and growth go through the books, whose changes end in write(), which updates the record
 * first and then sends the changes with the powers worked out from it. The same record feeds the
 * player's attributes and what others are shown. Made-up players have no such record here: their
 * cards follow from their strength and the day.
 */
import { attributesAt, partsOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { sum, times } from '#core/growth/gives';
import type { StarCards } from '#core/growth/starCards';
import { chapterOfRival, rankPlayers } from '#core/ranks/world';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { eagerShare } from '#server/core/journey';
import { role } from '#server/core/records';
import { risingDrops } from '#server/core/roadDrops';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { BadRequest, whole } from '#server/values';
import {
  bonusOf,
  collLevels,
  collStars,
  diffLevels,
  diffStars,
  type Grades,
  type KnightRecord,
  knightLevels,
  knightStars,
  knightsOf,
  knightTypes,
  typeOf,
} from './growth.ts';
import { standardTrail } from './sample.ts';
import { maskTrail, OIL, PAINT, shadowTrail } from './sampleCards.ts';

/**
 * Incoming and Outgoing are named from the client's side, so the server sends the former and
 * answers the latter.
 */
const { KnightMsgProxy: Tell } = Incoming;
const { KnightMsgProxy: Ask } = Outgoing;

/**
 * Each table has to exist from the start, because write() merges into it with Object.assign, which
 * throws on a missing target.
 */
export const knights = slice(
  'knights',
  (): KnightRecord => ({
    knightInfos: {},
    knightUpInfos: {},
    knightTypeInfos: {},
    collKnightInfo: {},
    singleStar: {},
    diffInfo: {},
    diffStar: {},
  }),
);

/** What a knight gives, with what his order adds. */
function knightGives(record: KnightRecord, knight: number): Grades {
  const type = typeOf(knight);
  // The bonus is in percent: 20 makes a factor of 1.2. It applies to the knight's whole sum, and
  // an order without an entry counts as level 0.
  const share = 1 + bonusOf(type, record.knightTypeInfos[type] ?? 0) / 100;
  return times(sum(attributesAt(knightLevels, knight, record.knightInfos[knight] ?? 0)), share);
}

const cardGives = (record: KnightRecord, levels: Growth<KnightRecord>, card: number): Grades =>
  sum(attributesAt(levels, card, levels.grade(record, card)));

/** Writes down what has changed, and tells it together with the powers that follow from it. */
function write(player: Player, changes: Partial<KnightRecord>): void {
  // The record is changed before any power is worked out, since the powers are read from it.
  // Entries that are not among the changes keep their values.
  const record = knights(player);
  for (const [table, entries] of Object.entries(changes))
    Object.assign(record[table as keyof KnightRecord], entries);
  const { knightInfos, knightTypeInfos = {}, collKnightInfo, diffInfo } = changes;
  // A raised order makes all of its knights stronger, so their powers are told as well. A knight
  // may be listed twice; Object.fromEntries below keeps one entry.
  const stronger = [
    ...Object.keys(knightInfos ?? {}).map(Number),
    ...Object.keys(knightTypeInfos).flatMap((type) => knightsOf(Number(type))),
  ];
  const powers = stronger.map((knight) => [`cap_${knight}`, powerIn(knightGives(record, knight))]);
  // Card powers follow from levels alone, so a change of stars without a first level sends none.
  const capsOf = (levels: Growth<KnightRecord>, cards: Grades = {}) =>
    Object.fromEntries(
      Object.keys(cards).map((card) => [card, powerIn(cardGives(record, levels, Number(card)))]),
    );
  // Powers travel beside the levels in knightInfos under keys such as cap_9, and are not stored.
  // That field replaces the one from changes, which is why the changed levels are spread into it
  // again.
  player.send(Tell.knightInfoUpdate, {
    ...changes,
    ...(powers.length && { knightInfos: { ...knightInfos, ...Object.fromEntries(powers) } }),
    ...(collKnightInfo && { singleCap: capsOf(collLevels, collKnightInfo) }),
    ...(diffInfo && { diffCap: capsOf(diffLevels, diffInfo) }),
  });
}

/** Has a knight come without his standard. Answers false for one who is there already. */
export function awaken(player: Player, knight: number): boolean {
  if (knights(player).knightUpInfos[knight]) return false;
  // Star and level are written together, as a knight gets his first level with his first star.
  write(player, { knightUpInfos: { [knight]: 1 }, knightInfos: { [knight]: 1 } });
  return true;
}

/**
 * Power is the rounded p1, or 0 where nothing is given.
 */
const powerIn = ({ p1 = 0 }: Grades) => Math.round(p1);

type Table = keyof KnightRecord;

const bookOf = (growth: Growth<KnightRecord>, table: Table) =>
  growthBook(growth, { state: knights, write: (player, grades) => write(player, { [table]: grades }) });

/** With its first star a card has its first level. */
const starBookOf = (growth: Growth<KnightRecord>, stars: Table, levels: Table) =>
  growthBook(growth, {
    state: knights,
    write(player, grades) {
      // Must be looked up before writing. Only cards without a level get level 1; one at level 35
      // keeps it when it gains a star.
      const fresh = Object.keys(grades).filter((card) => !knights(player)[levels][card]);
      write(player, {
        [stars]: grades,
        ...(fresh.length && { [levels]: Object.fromEntries(fresh.map((card) => [card, 1])) }),
      });
    },
  });

/**
 * A star book also names the table of levels that belongs to it, so that a first star can set the
 * first level there.
 */
const levels = bookOf(knightLevels, 'knightInfos');
const stars = starBookOf(knightStars, 'knightUpInfos', 'knightInfos');
const types = bookOf(knightTypes, 'knightTypeInfos');
const maskLevels = bookOf(collLevels, 'collKnightInfo');
const maskStars = starBookOf(collStars, 'singleStar', 'collKnightInfo');
const shadowLevels = bookOf(diffLevels, 'diffInfo');
const shadowStars = starBookOf(diffStars, 'diffStar', 'diffInfo');

/**
 * Knights are left out because their order's bonus has to be added; attributes() treats them
 * separately.
 */
const collections: Record<number, StarCards<KnightRecord>['levels']> = {
  [MasterType.KNIGHT_COLLECTION_CARD]: collLevels,
  [MasterType.DIFF_GOD_CARD]: diffLevels,
};

/** Who has made most of a card. Made-up players have raised it as far as their strength goes. */
function tellRanking(player: Player, card: number, master: number): void {
  const growth = collections[master];
  // Both numbers come from the request: an unknown master finds no growth, and the card must be
  // one of its parts.
  if (!growth || !partsOf(growth).includes(card)) throw new BadRequest('there is no such card');
  const { list, place, score } = rankPlayers(
    player,
    `card_${master}_${card}`,
    (one) => powerIn(cardGives(knights(one), growth, card)),
    ({ strength }) => {
      // Made-up players reach their full share on day 60 of the asking player. With a top of 100,
      // strength 0.5 and day 30, the level is 100 * 0.5 * 0.5 = 25.
      const level = Math.round(growth.top(card) * strength * Math.min(1, player.day / 60));
      return powerIn(sum(attributesAt(growth, card, level)));
    },
  );
  player.send(Tell.knightCollCardRank, { masType: master, subType: card, list, order: place || -1, score });
}

const { KNIGHT_CH: OPENS, TID_KNIGHT_SOUL: SOUL } = StaticData;
/** Souls lie everywhere: players raise their first knight as far as the stars allow. */
const LEVELS = 1;
/**
 * Gives numbers counted from 1, which are knights or cards because the trails keep their order.
 * The chapter itself does not count yet: at chapter 61 the masks from 36, 48 and 60 are found in
 * both groups, which gives 1, 2, 3, 7, 8 and 9.
 */
const foundBy = (trail: readonly { from: number }[], chapter: number) =>
  trail.flatMap(({ from }, index) => (from < chapter ? index + 1 : []));

/**
 * Paint and oil begin to drop with the first card of their trail, at chapters 36 and 72.
 */
export default defineWorld({
  requests: {
    ...joinRequests(levels, stars, types, maskLevels, maskStars, shadowLevels, shadowStars),
    [Ask.sendCollKnightRank]: (player, card, master) => tellRanking(player, whole(card, 1), whole(master)),
  },
  attributes(player) {
    const record = knights(player);
    // p1 is taken out and handed on as cap, unrounded; the other attributes keep their names.
    const { p1, ...given } = sum(
      ...partsOf(knightLevels).map((knight) => knightGives(record, knight)),
      ...Object.values(collections).flatMap((growth) =>
        partsOf(growth).map((card) => cardGives(record, growth, card)),
      ),
    );
    return { ...given, cap: p1 ?? 0 };
  },
  // Writing everything down once more tells the powers, too.
  login: { counters: (player) => write(player, knights(player)) },
  shown(player) {
    const { knightUpInfos, knightInfos } = knights(player);
    return { card: { yx: knightUpInfos, yxup: knightInfos } };
  },
  // Each knight found by the rival's chapter is shown with one star and level 1, so one object
  // serves for both.
  shownOfMadeUp({ strength }, _level, { day }) {
    const found = foundBy(standardTrail, chapterOfRival(strength, day));
    const each = Object.fromEntries(found.map((knight) => [knight, 1]));
    return { card: { yx: each, yxup: each } };
  },
  starts: {
    /** `knights:50` gives so many of every card of this hall, and what raises them. */
    knights(player, text) {
      const count = whole(Number(text), 1, 999);
      const cards = [...standardTrail, ...maskTrail, ...shadowTrail].map(({ tid }) => ({ tid, count }));
      // knights:50 gives 50 of each card's goods and 1000 each of souls, paint and oil.
      give(player, [...cards, ...[SOUL, PAINT, OIL].map((tid) => ({ tid, count: 20 * count }))]);
    },
  },
  grown(player) {
    const { chapter } = role(player);
    if (chapter <= OPENS) return;
    const found = foundBy(standardTrail, chapter);
    // Stars go before levels, since they bring the first level and limit how far levels can rise.
    // Orders follow, because they ask for levels of their knights.
    stars.grown(player, found, eagerShare(player));
    levels.grown(player, found, LEVELS);
    types.grown(player);
    const [masks, shadows] = [maskTrail, shadowTrail].map((trail) => foundBy(trail, chapter));
    // Here, too, the stars of a collection come before its levels.
    maskStars.grown(player, masks);
    maskLevels.grown(player, masks);
    shadowStars.grown(player, shadows);
    shadowLevels.grown(player, shadows);
  },
  drops: [
    // The first boss leaves standards enough to begin with.
    ...standardTrail.slice(0, 2).map(({ tid }) => ({ goods: [tid], from: OPENS, to: OPENS, boss: 100 })),
    { goods: [SOUL], from: OPENS, boss: 100, road: 6, count: 8 },
    { goods: [PAINT], from: maskTrail[0].from, boss: 100, road: 5, count: 10 },
    { goods: [OIL], from: shadowTrail[0].from, boss: 100, road: 5, count: 8 },
    ...risingDrops(standardTrail, { boss: 40 }),
    ...risingDrops(maskTrail, { boss: 30 }),
    ...risingDrops(shadowTrail, { boss: 30 }),
  ],
});
