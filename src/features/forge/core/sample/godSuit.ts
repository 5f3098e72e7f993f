/*
 * Builds the god suit from two short lists: ten kinds of piece and up to twelve suit names, one
 * for each step. Each pairing yields an item, the attribute row it points to and the recipe that
 * makes it, all computed together so that their ids agree. The three exports then split these
 * triples by table. The ids carry meaning elsewhere: the forge's server code reads the slot back
 * out of an item's id.
 */
import { type Row, reserveIds } from '#content/define';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { MaxLevel } from '#core/tables/MaxLevel';
import { StaticData } from '#core/tables/StaticData';

/** Pieces of the god suit by the slot that they stand beside: what they are called, and how they look. */
const PIECES: readonly (readonly [noun: string, icon: string])[] = [
  ['Sword', 'winged-sword'],
  ['Crown', 'imperial-crown'],
  ['Robe', 'breastplate'],
  ['Bracers', 'gauntlet'],
  ['Boots', 'boots'],
  ['Ring', 'fire-ring'],
  ['Belt', 'belt-armor'],
  ['Necklace', 'emerald-necklace'],
  ['Talisman', 'glowing-artifact'],
  ['Bangle', 'jade-bangle'],
];

/** The suit's name at each of its steps. */
const SUITS = [
  'Morning Star',
  'Cloud Sea',
  'Jade Moon',
  'Iron Sun',
  'Star River',
  'Storm Throne',
  'Snow Lotus',
  'Firebird',
  'Deep Sky',
  'Gold Dragon',
  'White Void',
  'Endless Light',
].slice(0, MaxLevel.EQUIP_TURN_LEVEL);

const COMPOSE = 1;
const ATTACK = 1;
const FIRST_QUALITY = 8;
const STEPS_PER_QUALITY = 4;

/**
 * Start of the block of attribute ids. Each slot takes 20 of them, which leaves room for its
 * twelve steps at most: index 1 at step 3 gets the start plus 23.
 */
const attributes = reserveIds('attrtemp', 'god suit');

const pieces = PIECES.flatMap(([noun, icon], index) =>
  SUITS.map((suit, place) => {
    const step = place + 1;
    // Slots run from 2011 to 2020 by position in `PIECES`, so reordering that list would give
    // pieces other slots.
    const slot = 2011 + index;
    // Step 3 has power 180, which becomes either attack 27 to 33 or life 270 with defence 9.
    const power = 60 * step;
    // In the middle of both bounds lies a multiple of 5, so that every screen writes the same.
    const attack = 10 * step;
    // Four steps share a quality: steps 1 to 4 have 8, steps 5 to 8 have 9, steps 9 to 12 have 10.
    const qua = FIRST_QUALITY + Math.floor(place / STEPS_PER_QUALITY);
    // Slot 2011 at step 3 gives 201103000. Dividing by 100000 and rounding down returns the slot,
    // which `forgeStanding` relies on.
    const tidOf = (at: number) => slot * 100_000 + at * 1000;
    const attacks = GoodsSonList.ATTR_TYPE[index] === ATTACK;
    // At step 1 the fragments are the only material. Later they come second, after the piece of
    // the step before, which is why `pieceRecipe` counts the second material where there is one.
    const fragments = { tid: StaticData.TID_GOD_FRAGMENT, count: 5 * step };
    return {
      attribute: {
        tid: attributes + 20 * index + step,
        ...(attacks ? { atk: attack - step, atkmax: attack + step } : { hp: power * 1.5, def: power * 0.05 }),
        p1: power,
      },
      item: {
        tid: tidOf(step),
        name: `Divine ${suit} ${noun}`,
        icon,
        qua,
        step,
        p1: attributes + 20 * index + step,
        p2: power,
        p3: 50 + 10 * step,
        desc: 'The gods wore it, and left it behind.',
        outsrc: 'Made in the forge',
      },
      recipe: {
        tid: slot * 100 + step,
        name: `Divine ${suit} ${noun}`,
        sort: step,
        mtype: COMPOSE,
        p1: 0,
        nmat: tidOf(step),
        nct: 1,
        ...(step === 1
          ? { mat1: fragments.tid, ct1: fragments.count }
          : { mat1: tidOf(step - 1), ct1: 1, mat2: fragments.tid, ct2: fragments.count }),
      },
    };
  }),
);

/**
 * Rounds the numbers of a row and leaves other values alone. Defence is multiplied by 0.05, which
 * floating point may not hit exactly.
 */
const whole = (row: Row): Row =>
  Object.fromEntries(
    Object.entries(row).map(([key, value]) => [key, typeof value === 'number' ? Math.round(value) : value]),
  );

export const godSuitPieces: Row[] = pieces.map(({ item }) => item);
export const godSuitAttributes: Row[] = pieces.map(({ attribute }) => whole(attribute));
export const godSuitRecipes: Row[] = pieces.map(({ recipe }) => recipe);
