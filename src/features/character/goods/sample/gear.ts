/*
 * Generates gear rows and their attribute rows from slots, tiers and qualities instead of listing
 * them. Each combination gets a power, from which its attributes and its selling values follow,
 * and an id computed from the three parts. Because gearFor uses the same id formula, other samples
 * can name a piece without searching the rows. Item and attribute are made as a pair and filtered
 * together, so the reference from one to the other holds.
 */
import { type Row, reserveIds } from '#content/define';
import { GoodsSonList } from '#core/tables/GoodsSonList';

/** A slot of the player's gear: what its pieces are called, and how they look from plain to precious. */
interface Slot {
  noun: string;
  /**
   * Ordered from plain to precious and spread evenly over the eight qualities, so any length from
   * one up works. With three icons the qualities 1 to 3 take the first, 4 to 6 the second, 7 and 8
   * the third.
   */
  icons: readonly string[];
  desc: string;
}

/**
 * The key is the kind: it leads the ids of the pieces, and its last three digits, counted from 1,
 * pick the entry of ATTR_TYPE that decides between attack and defence.
 */
const SLOTS: Readonly<Record<number, Slot>> = {
  2001: {
    noun: 'Sword',
    icons: ['broadsword', 'katana', 'ancient-sword', 'rune-sword', 'relic-blade', 'winged-sword'],
    desc: 'It hums when its bearer thinks of home.',
  },
  2002: {
    noun: 'Crown',
    icons: ['light-helm', 'samurai-helmet', 'crown', 'jewel-crown', 'imperial-crown'],
    desc: 'Keeps rain off the hair and doubt out of the head.',
  },
  2003: {
    noun: 'Robe',
    icons: ['kimono', 'robe', 'ample-dress', 'lamellar', 'breastplate'],
    desc: 'Wide sleeves, for wind and for secrets.',
  },
  2004: {
    noun: 'Bracers',
    icons: ['gloves', 'bracers', 'gauntlet'],
    desc: 'They turn a blade and steady a brush.',
  },
  2005: {
    noun: 'Boots',
    icons: ['leather-boot', 'walking-boot', 'tabi-boot', 'boots'],
    desc: 'Whoever walks in them leaves no mark on fresh snow.',
  },
  2006: {
    noun: 'Ring',
    icons: ['ring', 'diamond-ring', 'power-ring', 'fire-ring'],
    desc: 'Warm in battle, cool in anger.',
  },
  2007: {
    noun: 'Belt',
    icons: ['belt', 'black-belt', 'belt-buckles', 'belt-armor'],
    desc: 'Holds a gourd, a flute and the middle of the body.',
  },
  2008: {
    noun: 'Necklace',
    icons: ['pearl-necklace', 'gem-necklace', 'emerald-necklace'],
    desc: 'Each bead has heard a thousand breaths.',
  },
  2009: {
    noun: 'Talisman',
    icons: ['tribal-pendant', 'triquetra', 'yin-yang', 'glowing-artifact'],
    desc: 'Ink, cinnabar, and one drop of courage.',
  },
  2010: {
    noun: 'Bangle',
    icons: ['bangle', 'cloud-ring', 'jade-bangle'],
    desc: 'Two of them ring before danger comes.',
  },
};

/** Gear of one make: from which level it can be worn or, for the reborn, from which rebirth grade. */
interface Tier {
  /**
   * Part of every id of this make, so it must be unique across both lists: 1 to 12 by level, 21 to
   * 29 by rebirth. It has to stay below 100, or ids would run into those of the next kind.
   */
  number: number;
  name: string;
  /**
   * 0 for the makes of the reborn, which go by step instead.
   */
  level: number;
  /**
   * 0 for the makes that go by level, and tested as a flag for that; the reborn have 1, 4, 7 and
   * so on up to 25.
   */
  step: number;
}

/**
 * Levels must rise, because gearFor takes the last tier that fits. The number comes from the
 * position, so a tier put in the middle would shift the ids of all that follow it.
 */
const BY_LEVEL: readonly Tier[] = [
  [1, 'Wayfarer'],
  [10, 'Bamboo'],
  [20, 'Crane'],
  [30, 'Clearwater'],
  [40, 'Thundercloud'],
  [50, 'Moonlit'],
  [60, 'Emberwing'],
  [80, 'Starfall'],
  [100, 'Dragonvein'],
  [130, 'Snowpeak'],
  [160, 'Sunforged'],
  [200, 'Heavenwalk'],
].map(([level, name], index) => ({ number: index + 1, name: String(name), level: Number(level), step: 0 }));

/** One make for each turn of three rebirth grades. */
const BY_REBIRTH: readonly Tier[] = [
  'First Dawn',
  'Second Sky',
  'Cinder Lotus',
  'Frost Mirror',
  'Silent Thunder',
  'Nine Rivers',
  'White Tiger',
  'Azure Dragon',
  'Endless Heaven',
].map((name, index) => ({ number: 21 + index, name, level: 0, step: 3 * index + 1 }));

/**
 * The position plus one is the quality, from 1 for Worn to 8 for Divine.
 */
const QUALITIES = ['Worn', 'Plain', 'Fine', 'Superb', 'Heroic', 'Legendary', 'Mythic', 'Divine'];
/** What the reborn wear is at least this good. */
const REBORN_FROM = 6;

const ATTACK = 1;

/**
 * Kind, tier and quality each keep their own digits: kind 2001, tier 4 and quality 1 give
 * 200104010. Existing ids change with any change to these factors.
 */
function gearId(kind: number, tier: Tier, quality: number): number {
  return kind * 100_000 + tier.number * 1000 + quality * 10;
}

/** The piece of a kind and quality (1 to 8) that a player of this level can just wear. */
export function gearFor(kind: number, level: number, quality: number): number {
  // Level 35 finds the tier of level 30. A level below 1 finds none and takes the first tier.
  // Makes of the reborn are never chosen here, however high the level.
  return gearId(kind, BY_LEVEL.findLast((tier) => tier.level <= level) ?? BY_LEVEL[0], quality);
}

/** The first makes differ much, or nobody would change at once. */
const BEGINNER = 10;
/** Later ones differ less: by then players have much besides their gear. */
const EXPERIENCED = 80;

/**
 * Power grows with level in three stretches, each flatter than the one before, and is then scaled
 * by quality. Level 100 is worth 20 + 50 + 189 + 17 = 276, which is the power at quality 1;
 * quality 8 multiplies it by 3.8 and rounds to 1049.
 */
function powerOf({ level, step }: Tier, quality: number): number {
  // Rebirth steps are put on the same scale as levels: step 1 counts as level 150 and step 25 as
  // 630. The first make of the reborn thus lies between the level tiers of 130 and 160.
  const reach = step ? 130 + 20 * step : level;
  // The part of the reach that lies within a stretch, and 0 when the reach ends before it.
  const between = (from: number, to: number) => Math.max(0, Math.min(reach, to) - from);
  const further =
    2.7 * between(BEGINNER, EXPERIENCED) + 0.85 * between(EXPERIENCED, Number.POSITIVE_INFINITY);
  const worth = 20 + 5 * between(0, BEGINNER) + further;
  return Math.round(worth * (0.6 + 0.4 * quality));
}

/**
 * Splits power into the values of one side, attack or defence, depending on the kind. Rounding up
 * leaves no value at 0: a power of 25 gives a hit of 0.5, which becomes 1.
 */
function attributesOf(kind: number, power: number, quality: number): Row {
  const attacks = GoodsSonList.ATTR_TYPE[(kind % 1000) - 1] === ATTACK;
  const plain = attacks
    ? { atk: Math.ceil(power * 0.2), atkmax: Math.ceil(power * 0.24), hit: Math.ceil(power * 0.02) }
    : { hp: Math.ceil(power * 2), def: Math.ceil(power * 0.08), dodge: Math.ceil(power * 0.02) };
  // Counted from quality 5, so quality 6 gives 5 or 3 and quality 8 gives 15 or 9. Lower qualities
  // would come out at 0 or less, which is why the row leaves the rate out for them.
  const rate = attacks ? { crdamrate: 5 * (quality - 5) } : { decrate: 3 * (quality - 5) };
  return { ...plain, ...(quality > 5 && rate), p1: power };
}

/**
 * Makes every quality of every tier for each slot, including poor pieces for the reborn that are
 * dropped afterwards.
 */
const pieces = Object.entries(SLOTS).flatMap(([key, slot]) => {
  const kind = Number(key);
  // One block of attribute ids is reserved per kind, ahead of the loop over tiers, so that all its
  // pieces count from the same start.
  const firstAttribute = reserveIds('attrtemp', `gear ${kind}`);
  return [...BY_LEVEL, ...BY_REBIRTH].flatMap((tier) =>
    QUALITIES.map((adjective, index) => {
      const quality = index + 1;
      const power = powerOf(tier, quality);
      // Unique within the block as long as quality stays below 10. The offsets run from 11 to 298
      // (tier 29, quality 8), so the reserved block must have room for that.
      const attribute = firstAttribute + tier.number * 10 + quality;
      const worth = Math.ceil(power / 4);
      // The item's p1 points to the attribute row by its tid, and its p2 repeats the power that
      // the attribute row holds in its own p1. What selling brings follows from a quarter of the
      // power, except stones and jade, which depend on quality alone and start at 3 and 7.
      return {
        quality,
        tier,
        attribute: { tid: attribute, ...attributesOf(kind, power, quality) },
        item: {
          tid: gearId(kind, tier, quality),
          name: `${adjective} ${tier.name} ${slot.noun}`,
          icon: slot.icons[Math.floor((index * slot.icons.length) / QUALITIES.length)],
          qua: quality,
          needgrade: tier.level,
          step: tier.step,
          desc: slot.desc,
          outsrc: tier.step ? 'Bosses of the reborn' : 'Chapters and their bosses',
          p1: attribute,
          p2: power,
          revexp: 5 * worth,
          revGold: 10 * worth,
          revStone: Math.max(0, quality - 2),
          revjade: Math.max(0, quality - 6),
          revgp: worth,
        },
      };
    }),
  );
});

/**
 * Filters the pairs before they are taken apart, so no item loses its attributes. Each slot keeps
 * all 96 pieces by level and 27 for the reborn, the three best qualities of nine makes.
 */
const offered = pieces.filter(({ tier, quality }) => !tier.step || quality >= REBORN_FROM);

export const gear: Row[] = offered.map(({ item }) => item);
export const gearAttributes: Row[] = offered.map(({ attribute }) => attribute);
