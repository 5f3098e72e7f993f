/*
 * Keeps the server's side of the souls. Each entry of `books` takes the grades that a growth has
 * reached, writes them into the player's `souls` record and then sends messages built from that
 * record, so the write has to come before the message. `fuse` goes further: it turns worn crystals
 * into years and a lasting gift, and takes them from the bag. What the souls give is not stored as
 * a total but summed up anew, for the messages as well as for `soulAttributes`.
 */
import { partsOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { sum } from '#core/growth/gives';
import { withBits } from '#core/hasBit';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { discard } from '#server/core/bag';
import { growthBook } from '#server/core/growthBook';
import type { Player } from '#server/Player';
import { FUSED } from '../crystals.ts';
import { armourEvolution, armourParts, armourSuit, SUIT, soulRings } from '../growth/armour.ts';
import {
  force,
  forcePills,
  forceSkills,
  fusing,
  pillKind,
  pillSoul,
  skillOf,
  skillSoul,
} from '../growth/force.ts';
import { guideSuits, soulGuides, soulUps, suitEvolutions } from '../growth/guides.ts';
import type { SoulRecord } from '../SoulVo.ts';
import { evolvers } from '../souls.ts';
import { allOf, crystalOf, forceOf, guideOf, guideSkillOf, ringGiven, ringOf, suitOf } from './gives.ts';
import { recordOf, souls, wornBy } from './soulBooks.ts';

const { SoulMsgProxy: Tell } = Incoming;

type Numbers = Record<string, number>;

/**
 * Souls count from 1 here, as in the keys of messages, while the lists in the record count from 0.
 * That is why lookups use `soul - 1`.
 */
export const SOULS = Array.from({ length: StaticData.SOUL_NUM }, (_, index) => index + 1);
/**
 * The attributes that `tellSouls` sends for each soul. One that is not named here still counts in
 * `soulAttributes`, but the message about the souls leaves it out.
 */
const RATED = ['atkmax', 'atk', 'crit', 'def', 'dodge', 'hit', 'hp', 'recr', 'redef'] as const;

/** A value for each of some parts, under the keys that messages have: `g_3`. */
const keyed = (
  prefix: string,
  parts: readonly (number | string)[],
  value: (part: number) => number,
): Numbers => Object.fromEntries(parts.map((part) => [`${prefix}_${part}`, value(Number(part))]));
/**
 * Turns a table of grades into message keys: `{ 3: 2 }` with the prefix `g` becomes `{ g_3: 2 }`.
 * A part without an entry does not appear at all.
 */
const table = (prefix: string, grades: Numbers) => keyed(prefix, Object.keys(grades), (part) => grades[part]);
/**
 * Fighting power travels among the attributes as `p1`. Whatever gives none counts as 0, so sums
 * never meet undefined.
 */
const power = (given: Numbers) => given.p1 ?? 0;

/**
 * `fuse` and several books write to what this returns, so it has to hand out the record's own
 * entry and not a copy.
 */
const soulAt = (player: Player, soul: number) => souls(player).info.soulListVO[soul - 1];

// What the client is told

export function tellSouls(player: Player): void {
  const { info, locked } = souls(player);
  // Worked out once for each soul, because the power and every rated attribute below are read from
  // the same result.
  const rings = SOULS.map((soul) => ringOf(player, soul));
  // An attribute that a soul lacks is sent as 0. If the second soul has 5 `atk` and no `hp`, the
  // message holds `atk_2: 5` and `hp_2: 0`.
  player.send(Tell.soulInfoUpdate, {
    ...keyed('y', SOULS, (soul) => soulAt(player, soul).fuseYear),
    ...keyed('f', SOULS, (soul) => soulAt(player, soul).fuseTimes),
    ...keyed('cap', SOULS, (soul) => power(rings[soul - 1])),
    ...Object.assign({}, ...RATED.map((name) => keyed(name, SOULS, (soul) => rings[soul - 1][name] ?? 0))),
    year: info.soulYear,
    linkCap: soulPower(player),
    lock: locked,
  });
}

function tellForce(player: Player): void {
  // Takes the field first and the soul later, so that the result fits the `value` that `keyed`
  // calls for each part.
  const of = (name: 'gp' | 'grade' | 'pill1Num' | 'pill2Num' | 'pill3Num' | 'status') => (soul: number) =>
    soulAt(player, soul)[name];
  player.send(Tell.soulForceInfoUpdate, {
    ...keyed('gp', SOULS, of('gp')),
    ...keyed('g', SOULS, of('grade')),
    ...keyed('c', SOULS, of('pill1Num')),
    ...keyed('h', SOULS, of('pill2Num')),
    ...keyed('j', SOULS, of('pill3Num')),
    ...keyed('s', SOULS, of('status')),
    ...keyed('cap', SOULS, (soul) => power(forceOf(player, soul))),
  });
}

function tellGuides(player: Player): void {
  const { gradeDic } = souls(player).soulGuideInfo;
  const guides = Object.keys(gradeDic);
  // The three tables are nested here, each under its prefix with an underscore, so a grade sits at
  // `g_.g_3`. The message about suits is flat instead.
  player.send(Tell.soulGuideInfoUpdate, {
    g_: table('g', gradeDic),
    scap_: keyed('scap', guides, (guide) => power(guideOf(player, guide))),
    sonSkillCap_: keyed('sonSkillCap', guides, (guide) => power(guideSkillOf(player, guide))),
  });
}

function tellSuits(player: Player): void {
  const { suitGradeDic } = souls(player).soulGuideInfo;
  player.send(Tell.soulGuideSuitInfoUpdate, {
    ...table('g', suitGradeDic),
    ...keyed('cap', Object.keys(suitGradeDic), (suit) => power(suitOf(player, suit, false))),
  });
}

/**
 * The joint power of armour and rings. `tellArmour` and `tellRings` both send it as `all`, since a
 * change on either side moves the same total.
 */
const armourPower = (player: Player): number =>
  [armourParts, armourEvolution, armourSuit].reduce((all, growth) => all + power(allOf(player, growth)), 0) +
  partsOf(soulRings).reduce((all, ring) => all + power(ringGiven(player, ring)), 0);

function tellArmour(player: Player, growth: Growth<SoulRecord>): void {
  const { advanceGradeDic, evolveGradeDic, suitGrade } = souls(player).soulArwourInfo;
  const powers = { cap: power(allOf(player, growth)), all: armourPower(player) };
  // Growths are told apart by identity, and whatever is neither parts nor evolution is sent as the
  // suit. The suit has one grade, so its `g` carries no part number.
  if (growth === armourParts)
    player.send(Tell.soulArmouAdvancedInfoUpdate, { ...table('g', advanceGradeDic), ...powers });
  else if (growth === armourEvolution)
    player.send(Tell.soulArmouEvolutiondInfoUpdate, { ...table('g', evolveGradeDic), ...powers });
  else player.send(Tell.soulArmouSkillInfoUpdate, { g: suitGrade, ...powers });
}

function tellRings(player: Player): void {
  const { ringGradeDic, ringSuitGrade } = souls(player).soulArwourInfo;
  player.send(Tell.soulRingSuitInfoUpdate, { g: ringSuitGrade });
  player.send(Tell.soulRingAdvancedInfoUpdate, {
    ...table('g', ringGradeDic),
    ...keyed('cap', Object.keys(ringGradeDic), (ring) => power(ringGiven(player, ring))),
    all: armourPower(player),
  });
}

/** All of it, as a log-in does. */
export function tellAll(player: Player): void {
  tellSouls(player);
  tellForce(player);
  tellGuides(player);
  tellSuits(player);
  player.send(Tell.soulUpInfoUpdate, table('g', souls(player).soulUpDic));
  player.send(Tell.soulEvolutInfoUpdate, table('g', souls(player).soulEvolutDic));
  for (const growth of [armourParts, armourEvolution, armourSuit]) tellArmour(player, growth);
  tellRings(player);
}

// What can be raised

const book = (
  growth: Growth<SoulRecord>,
  write: (player: Player, grades: Numbers, points: Numbers) => void,
) => growthBook<SoulRecord>(growth, { state: recordOf, write });

/** Melts the ring of a soul into it. Its crystals are gone, and it keeps ten times what they gave. */
export function fuse(player: Player, soul: number): void {
  const record = souls(player);
  // Read once, before anything changes: the years, the lasting gift and the discarding must all be
  // about the same crystals.
  const ring = wornBy(player, soul);
  // A crystal without a year adds 0. Crystals of 100 and 200 years and one without make 300, which
  // goes both to the soul and to the player's total.
  const years = ring.reduce((all, { year = 0 }) => all + year, 0);
  const own = soulAt(player, soul);
  own.fuseYear += years;
  own.fuseTimes++;
  record.info.soulYear += years;
  // Added to what earlier fusings left, so the gift grows with each one. `ringOf` and the other
  // sums can use it after the crystals are gone.
  record.fused[soul - 1] = sum(record.fused[soul - 1], ...ring.map((crystal) => crystalOf(crystal, FUSED)));
  discard(player, ring);
}

/**
 * The writers merge the grades they get into the record, so parts that are not among them keep
 * what they had.
 */
export const books = {
  fusing: book(fusing, (player, grades) => {
    // Only the keys matter here: each names a soul to fuse once, whatever its grade. The messages
    // follow after the loop, so they go out once for all souls.
    for (const soul of Object.keys(grades).map(Number)) fuse(player, soul);
    tellSouls(player);
    // The skills of guides grow with the years.
    tellGuides(player);
  }),
  force: book(force, (player, grades, points) => {
    // `points` needs an entry for every soul in `grades`, or `gp` would be overwritten with
    // undefined.
    for (const soul of Object.keys(grades).map(Number))
      Object.assign(soulAt(player, soul), { grade: grades[soul], gp: points[soul] });
    tellForce(player);
  }),
  pills: book(forcePills, (player, grades) => {
    // A part number holds both the soul and the kind of pill. The kind has to be 1, 2 or 3 to
    // reach one of the fields that `tellForce` sends.
    for (const part of Object.keys(grades).map(Number))
      soulAt(player, pillSoul(part))[`pill${pillKind(part)}Num`] = grades[part];
    tellForce(player);
  }),
  skills: book(forceSkills, (player, grades) => {
    for (const part of Object.keys(grades).map(Number)) {
      const soul = soulAt(player, skillSoul(part));
      // Learned skills are kept as bits instead of grades. Skills count from 1 and bits from 0, so
      // skill 3 is bit 2.
      soul.status = withBits(soul.status, [skillOf(part) - 1]);
    }
    tellForce(player);
  }),
  guides: book(soulGuides, (player, grades) => {
    Object.assign(souls(player).soulGuideInfo.gradeDic, grades);
    tellGuides(player);
  }),
  suits: book(guideSuits, (player, grades) => {
    Object.assign(souls(player).soulGuideInfo.suitGradeDic, grades);
    tellSuits(player);
  }),
  evolutions: book(suitEvolutions, (player, grades) => {
    Object.assign(souls(player).soulEvolutDic, grades);
    // Sends just the grades that were passed in, where `tellAll` sends the whole table.
    player.send(Tell.soulEvolutInfoUpdate, table('g', grades));
  }),
  ups: book(soulUps, (player, grades) => {
    Object.assign(souls(player).soulUpDic, grades);
    player.send(Tell.soulUpInfoUpdate, table('g', grades));
    tellGuides(player);
  }),
  armour: book(armourParts, (player, grades) => {
    Object.assign(souls(player).soulArwourInfo.advanceGradeDic, grades);
    tellArmour(player, armourParts);
    // The suit fights from the moment on at which its parts can evolve.
    if (evolvers(recordOf(player), 0, SUIT).all) tellArmour(player, armourSuit);
  }),
  armourEvolution: book(armourEvolution, (player, grades) => {
    Object.assign(souls(player).soulArwourInfo.evolveGradeDic, grades);
    tellArmour(player, armourEvolution);
  }),
  armourSuit: book(armourSuit, (player, grades) => {
    // The suit is a single part, so the first value is its grade. An empty `grades` would leave
    // undefined here.
    [souls(player).soulArwourInfo.suitGrade] = Object.values(grades);
    tellArmour(player, armourSuit);
  }),
  rings: book(soulRings, (player, grades) => {
    const { soulArwourInfo } = souls(player);
    // `Object.assign` returns the stored table, so `all` also holds the rings that did not change.
    // With rings at 3 and 2 and another never raised, the missing one counts as 0 and the suit
    // stays at 0.
    const all = Object.assign(soulArwourInfo.ringGradeDic, grades);
    // Their suit is as high as the lowest of them.
    soulArwourInfo.ringSuitGrade = Math.min(...partsOf(soulRings).map((ring) => all[ring] ?? 0));
    tellRings(player);
  }),
};

/** The fighting power of the souls themselves. */
export const soulPower = (player: Player): number =>
  SOULS.reduce((all, soul) => all + power(ringOf(player, soul)) + power(forceOf(player, soul)), 0);

/** What all of it gives. */
export function soulAttributes(player: Player): Numbers {
  const { soulGuideInfo } = souls(player);
  // The summed `p1` leaves under the name `cap`, and the other attributes keep their keys. Guides,
  // suits, armour and rings are in it too, so it covers more than `soulPower`.
  const { p1, ...given } = sum(
    ...SOULS.flatMap((soul) => [ringOf(player, soul), forceOf(player, soul)]),
    ...Object.keys(soulGuideInfo.gradeDic).flatMap((guide) => [
      guideOf(player, Number(guide)),
      guideSkillOf(player, Number(guide)),
    ]),
    ...Object.keys(soulGuideInfo.suitGradeDic).map((suit) => suitOf(player, Number(suit))),
    ...[armourParts, armourEvolution, armourSuit].map((growth) => allOf(player, growth)),
    ...partsOf(soulRings).map((ring) => ringGiven(player, ring)),
  );
  return { ...given, cap: p1 };
}
