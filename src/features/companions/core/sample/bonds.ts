/*
 * Keeps the life bonds of partners and pets: the grades of their talismans and the counts that
 * conditions go by. Both growth books work on the one record that lifeOf gives for a player, where
 * BONDS names the fields of each line. A change goes into that record first, and then the changed
 * fields go to the client.
 */
import { starsOf } from '#core/companions/stars';
import { partsOf } from '#core/growth/attributes';
import { MasterType } from '#core/tables/MasterType';
import { Incoming } from '#core/tables/messages';
import { growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import type { Player } from '#server/Player';
import { BONDS, partnerBonds, petBonds } from '../growth/bonds.ts';
import { lifeOf, lineOf, showFollower } from './lineBooks.ts';

/**
 * The index pairs these with [partnerBonds, petBonds], here and in grow, so both lists need the
 * same order.
 */
const BOUND = [MasterType.PARTNER, MasterType.PET] as const;
const { immLifeFere } = Incoming.ImmortalMsgProxy;

const books = [partnerBonds, petBonds].map((growth, index) => {
  const type = BOUND[index];
  const { grades: field } = BONDS[type];
  return growthBook(growth, {
    state: lifeOf,
    write(player, grades) {
      // Grades that are not part of this write stay, and the client gets the whole field.
      Object.assign(lifeOf(player)[field], grades);
      player.send(immLifeFere, { [field]: lifeOf(player)[field] });
      showFollower(player, type);
    },
  });
});

/** What the conditions of talismans count: stars, the level, and the power of the line. */
function counted(player: Player, type: number, power: number): Record<string, number> {
  const { grade, sgradeDict } = lineOf(player, type);
  return { 1: starsOf(type, sgradeDict), 2: grade, 3: power };
}

export const bondBook = {
  requests: joinRequests(...books),
  attributes: books.map(({ attributes }) => attributes),
  /** Counts anew, and tells the client what has moved. */
  count(player: Player, powerOf: (type: number) => number): void {
    const moved = BOUND.flatMap((type) => {
      const { counts } = BONDS[type];
      const now = counted(player, type, powerOf(type));
      const before = lifeOf(player)[counts];
      // A line whose three counts are all as before adds nothing. If its power alone goes from
      // 1500 to 1600, all three are stored and sent.
      if (Object.entries(now).every(([key, value]) => before[key] === value)) return [];
      lifeOf(player)[counts] = now;
      return [[counts, now]];
    });
    if (moved.length) player.send(immLifeFere, Object.fromEntries(moved));
  },
  tell: (player: Player) => player.send(immLifeFere, lifeOf(player)),
  grow(player: Player): void {
    for (const [index, book] of books.entries())
      for (const talisman of partsOf([partnerBonds, petBonds][index])) book.raise(player, talisman);
  },
};
