/*
 * Runs what god pets grow by: equipment, its master and their skills. Three growth books share one
 * mirrored record, heaven, and read it through state, which adds the stars of the pet line. Their
 * writes go back through heaven.change, so that the client hears of the new grades together with
 * the power of the gear. Skills enter the record by learn, at grade 1, and grow from there by
 * requests.
 */
import { familyOf } from '#core/companions/lines';
import { addAttributes, partsOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { ImmortalSonType } from '#core/tables/ImmortalSonType';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { growthBook } from '#server/core/growthBook';
import { mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { type GodPets, godPetEquip, godPetMaster, godPetSkills } from '../growth/godPets.ts';
import { lineOf } from './lineBooks.ts';

type Grades = Record<string, number>;
type Field = 'godPetGradeinfo' | 'godPetMaster' | 'godPetSkillGrade';

/** What god pets have, as the client hears of it. */
export const heaven = mirror('godPets', Incoming.ImmortalMsgProxy.godPetEquipUp, () => ({
  godPetGradeinfo: {} as Grades,
  godPetMaster: {} as Grades,
  godPetSkillGrade: {} as Grades,
  godPetCap: 0,
}));

/**
 * Made anew at each call, so a book that reads after a write sees the new grades. The stars belong
 * to the pet line and are not written here.
 */
const state = (player: Player): GodPets => ({
  ...heaven(player),
  stars: lineOf(player, MasterType.PET).sgradeDict,
});

const bookOf = (growth: Growth<GodPets>, field: Field) =>
  growthBook(growth, {
    state,
    write(player, grades) {
      // The grades must be in the record before gear is called below, as it reads them from there.
      // In the other order godPetCap would be one write behind.
      heaven(player)[field] = { ...heaven(player)[field], ...grades };
      heaven.change(player, { [field]: heaven(player)[field], godPetCap: gear(player).cap });
    },
  });

const equipment = bookOf(godPetEquip, 'godPetGradeinfo');
const master = bookOf(godPetMaster, 'godPetMaster');
const skills = bookOf(godPetSkills, 'godPetSkillGrade');

/** What the equipment gives, with its master. */
function gear(player: Player): Record<string, number> {
  const sum = equipment.attributes(player);
  addAttributes(sum, master.attributes(player));
  return sum;
}

/** God pets come with the first grade of their skill. */
export function learn(player: Player): void {
  const known = heaven(player).godPetSkillGrade;
  // A skill that has a grade is left alone, so calling this again does no harm. With { 602: 2 }
  // known and 601 new among the god pets, the record becomes { 601: 1, 602: 2 }.
  const fresh = Object.keys(lineOf(player, MasterType.PET).sgradeDict).filter(
    (pet) => familyOf(MasterType.PET, Number(pet)) === ImmortalSonType.PET_GOD && !known[pet],
  );
  if (!fresh.length) return;
  heaven.change(player, {
    godPetSkillGrade: { ...known, ...Object.fromEntries(fresh.map((pet) => [pet, 1])) },
  });
}

export const godPetBook = {
  requests: {
    ...master.requests,
    // Master and skills both answer to this message. Spreading both sets of requests would keep
    // just the later handler, so this one passes the call on to each book in turn.
    [Outgoing.ImmortalMsgProxy.sendGodPetRaise]: (player: Player, op: unknown, subType: unknown) => {
      for (const book of [master, skills])
        book.requests[Outgoing.ImmortalMsgProxy.sendGodPetRaise](player, op, subType);
    },
    /** One slot, or all that are behind, as far as the goods go. */
    [Outgoing.ImmortalMsgProxy.sendGodPetEquip]: (player: Player, slots: unknown) => {
      // The client may send one slot or a list. The set drops duplicates, and the filter below
      // drops numbers that are no slot and keeps the order of partsOf.
      const wanted = new Set([slots].flat().map((slot) => whole(slot)));
      equipment.raiseAll(
        player,
        partsOf(godPetEquip).filter((slot) => wanted.has(slot)),
      );
    },
  },
  attributes: [gear, skills.attributes],
  grow(player: Player): void {
    for (const book of [equipment, master, skills]) book.grown(player);
  },
};
