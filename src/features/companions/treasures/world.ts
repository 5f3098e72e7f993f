/*
 * Binds six growths to the records that hold a player's grades and offers them to the server as
 * one world. bookIn ties a growth to one field of a mirrored record, for reading and for writing.
 * The resulting list feeds the request handlers, the attribute sum and the grown hook alike, so a
 * growth added to it takes part in all three.
 */
import { addAttributes } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { Incoming } from '#core/tables/messages';
import { growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { gearGroups } from '#server/core/records';
import { defineWorld, type Mirror, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { type FlameGear, flameGear, flameMaster } from './flameGear.ts';
import { treasureWeapons, treasureWings, weaponGroups, wingGroups } from './groups.ts';
import { FLAME_GOODS, GEAR_FROM, GROUP_GOODS, GROUPS_FROM } from './sample.ts';

type Grades = Record<string, number>;
const { ImmortalMsgProxy: Tell } = Incoming;

const treasures = mirror('treasures', Tell.treasureWeap, () => ({
  treasureWeapInfo: {} as Grades,
  treasureWingInfo: {} as Grades,
}));
const gear = mirror(
  'flameGear',
  Tell.fireEquip,
  (): FlameGear => ({ fireEquipDict: {}, fireMasterDict: {} }),
);

/** Answers a growth whose grades are one field of a record, with their power beside them. */
function bookIn<State extends object, Kept extends object>(
  growth: Growth<State>,
  record: Mirror<Kept>,
  field: keyof Kept,
  state = (player: Player) => record(player)[field] as unknown as State,
) {
  // The write callback refers to book itself, so it can only run once growthBook has returned.
  const book = growthBook(growth, {
    state,
    write(player, grades) {
      // The new grades are merged into the kept object first, because the power worked out next
      // has to count them. In the other order, cap would lag one write behind.
      const known = Object.assign(record(player)[field] as Grades, grades);
      record.change(player, { [field]: { ...known, cap: book.power(player) } } as Partial<Kept>);
    },
  });
  return book;
}

/**
 * The two flame growths take the whole gear record as their state, yet each writes back only its
 * own field.
 */
const books = [
  bookIn(treasureWeapons, treasures, 'treasureWeapInfo'),
  bookIn(treasureWings, treasures, 'treasureWingInfo'),
  bookIn(weaponGroups, gearGroups, 'artifactInfo'),
  bookIn(wingGroups, gearGroups, 'pinionInfo'),
  bookIn(flameGear, gear, 'fireEquipDict', gear),
  bookIn(flameMaster, gear, 'fireMasterDict', gear),
];

export default defineWorld({
  requests: joinRequests(...books),
  login: {
    player(player) {
      treasures.tell(player);
      gear.tell(player);
    },
  },
  attributes(player) {
    // Starts from a cap of 0, so the sum has that key whatever the books add to it in place.
    const sum: Grades = { cap: 0 };
    for (const book of books) addAttributes(sum, book.attributes(player));
    return sum;
  },
  grown(player) {
    for (const book of books) book.grown(player);
  },
  drops: [
    { goods: Object.values(GROUP_GOODS), from: GROUPS_FROM, road: 0.5, boss: 25 },
    { goods: [FLAME_GOODS], from: GEAR_FROM, road: 1, boss: 50, count: 2 },
  ],
});
