/*
 * Keeps which skins stand in the places of two kinds of arrays, serves the player's requests to
 * fill them, and tells the player the places and their strength. Both kinds share one record per
 * player, which also holds the grades of the zedlings' arrays. A request passes through fill,
 * which checks and changes the record; a successful one is followed by tellArrays, which reads the
 * record again and sums the powers handed to arrayBook. Grades go through the growth book, and its
 * attributes are joined by what the flames in their array give.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { addAttributes } from '#core/growth/attributes';
import { fillSlots } from '#core/growth/fillSlots';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { growthBook } from '#server/core/growthBook';
import { tellAttributes } from '#server/core/records';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { record, whole } from '#server/values';
import { companionsFor, getImmJIan, typeInArrays } from '../arrays.ts';
import { jianArrays } from '../growth/arrays.ts';
import { lineOf } from './lineBooks.ts';
import type { Powers } from './work.ts';

const { ImmortalMsgProxy: Tell } = Incoming;
const { ImmortalMsgProxy: Ask } = Outgoing;
const { ZEDLING_JIAN_ARRAY: JIAN, FIRE_ARRAY } = MasterType;

type Numbers = Record<string, number>;

/** By master type and array, who stands where. */
const standing = slice('companionArrays', () => ({
  [JIAN]: {} as Record<string, Numbers>,
  [FIRE_ARRAY]: {} as Record<string, Numbers>,
  /** Grades of the zedlings' arrays. */
  grades: {} as Numbers,
}));
type Kind = typeof JIAN | typeof FIRE_ARRAY;

/** All arrays of a kind, the empty places too. */
function arraysOf(player: Player, kind: Kind): Record<string, Numbers> {
  // The empty places are the base and the recorded ones lie over them: with places 1 to 3 and a
  // record of {2: 7}, place 2 shows 7 and the others keep their empty value. An array that has
  // only a record, but no places, does not appear.
  const places = getImmJIan(kind);
  return Object.fromEntries(
    Object.entries(places).map(([array, empty]) => [array, { ...empty, ...standing(player)[kind][array] }]),
  );
}

const strength = (places: Numbers, powers: Numbers) =>
  Object.values(places).reduce((sum, skin) => sum + (powers[skin] ?? 0), 0);

/** The emperor's flame grows with each one that stands in its array. */
const flamesOf = (player: Player) =>
  Object.values(arraysOf(player, FIRE_ARRAY)[1] ?? {}).filter((flame) => flame > 0).length;

/** Tells where the skins stand, and how strong the arrays are. */
function tellArrays(player: Player, kind: Kind, powers: Numbers): void {
  const arrays = Object.entries(arraysOf(player, kind));
  const named = (name: string, value: (places: Numbers) => unknown) =>
    Object.fromEntries(arrays.map(([array, places]) => [`${name}_${array}`, value(places)]));
  const power = (places: Numbers) => strength(places, powers);
  const message = {
    ...named('gbmk', (places) => places),
    ...named(kind === JIAN ? 'jianArr' : 'fireArr', power),
    capMap: powers,
    cap: arrays.reduce((sum, [, places]) => sum + power(places), 0),
  };
  if (kind === JIAN) {
    player.send(Tell.jianArray, message);
    player.send(Tell.jianActivity, standing(player).grades);
  } else {
    // The number of standing flames goes out under the g_ name of each array and once more as
    // goBattleFireStage; it does not depend on the places of the array named.
    const stage = flamesOf(player);
    player.send(Tell.emperorFireArray, { ...message, ...named('g', () => stage), goBattleFireStage: stage });
  }
}

/** Puts skins into their places. Whoever stood in another array leaves it. */
function fill(player: Player, kind: Kind, array: number, told: unknown): boolean {
  const places = arraysOf(player, kind)[array];
  const wanted = record(told);
  const { sgradeDict } = lineOf(player, typeInArrays(kind));
  const isOpen =
    kind === FIRE_ARRAY
      ? Object.keys(sgradeDict).length >= companionsFor(kind)
      : standing(player).grades[array] > 0;
  // Walking the array's own places drops names it does not have, and empty values fall out before
  // they are looked up as skins. An unknown array gives an empty list here and is refused below.
  const entries = Object.keys(places ?? {})
    .filter((place) => wanted[place])
    .map((place) => [place, whole(wanted[place])] as const);
  const skins = entries.map(([, skin]) => skin);
  const areOwned = skins.every((skin) => sgradeDict[skin] > 0);
  // All checks come before the first change, so a refused request leaves the record as it was. The
  // set is smaller than the list when one skin is named for two places: 7, 7 gives 1 against 2.
  if (!places || !isOpen || !areOwned || new Set(skins).size < skins.length) return false;
  // Skins are taken out of all arrays of the kind first, then the array is replaced as a whole, so
  // no skin stands twice. With {1: 7, 2: 8} in array 1, putting 7 into array 2 leaves {2: 8} in
  // array 1. Places the request does not name become empty.
  const all = standing(player)[kind];
  for (const other of Object.values(all))
    for (const [place, skin] of Object.entries(other)) if (skins.includes(skin)) delete other[place];
  all[array] = Object.fromEntries(entries);
  return true;
}

const FILL = 3;

export function arrayBook(powers: Powers) {
  const tell = (player: Player, kind: Kind) => tellArrays(player, kind, powers(player, typeInArrays(kind)));
  const book = growthBook(jianArrays, {
    state: (player) => ({
      sgradeDict: standing(player).grades,
      zedlings: Object.keys(lineOf(player, MasterType.ZEDLING).sgradeDict).length,
    }),
    write(player, grades) {
      // The grades must be merged before the telling, because tellArrays sends them from this same
      // record.
      Object.assign(standing(player).grades, grades);
      tell(player, JIAN);
    },
  });
  return {
    requests: {
      ...book.requests,
      [Ask.sendJianArray]: (
        player: Player,
        op: unknown,
        array: unknown,
        _1: unknown,
        _2: unknown,
        places: unknown,
      ) => {
        if (op === FILL && fill(player, JIAN, whole(array), places)) tell(player, JIAN);
      },
      [Ask.sendFireArray]: (player: Player, array: unknown, places: unknown) => {
        if (!fill(player, FIRE_ARRAY, whole(array), places)) return;
        tell(player, FIRE_ARRAY);
        // The number of flames enters attributes() below, so a change of their array changes the
        // player's attributes too.
        tellAttributes(player);
      },
    },
    attributes(player: Player) {
      const sum = book.attributes(player);
      const { attrid = 0 } = TemplateManager.upgradeTempCate?.getTempByParams(FIRE_ARRAY, 1, 1) ?? {};
      const given = TemplateManager.getAttriTempsById(attrid);
      // Runs once per standing flame, so three flames add the same attributes three times. Without
      // a template for them it does not run at all.
      for (let flames = flamesOf(player); flames && given; flames--) {
        sum.cap += given.p1 ?? 0;
        addAttributes(sum, given);
      }
      return sum;
    },
    /** Whoever has woken an array has filled it, and that of the flames. */
    grow(player: Player) {
      book.grown(player);
      const awake = Object.keys(standing(player).grades).map((array) => [JIAN, Number(array)] as const);
      for (const [kind, array] of awake.length ? [...awake, [FIRE_ARRAY, 1] as const] : []) {
        // Taken anew in each round, since the fill of the round before has changed the record;
        // otherwise a skin could be offered to two arrays and pulled out of the first again.
        const taken = Object.values(standing(player)[kind]).flatMap((places) => Object.values(places));
        const free = Object.entries(powers(player, typeInArrays(kind)))
          .map(([id, power]) => ({ id: Number(id), power }))
          .filter(({ id }) => !taken.includes(id));
        fill(player, kind, array, fillSlots(Object.keys(arraysOf(player, kind)[array] ?? {}), free).slots);
      }
    },
    tell(player: Player) {
      tell(player, JIAN);
      tell(player, FIRE_ARRAY);
    },
  };
}
