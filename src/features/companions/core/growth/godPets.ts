import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { gate } from '#core/gates/passes';
import { partsOf, templateOf } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { SHARED } from '#core/growth/Look';
import { membersAbove } from '#core/growth/membersAbove';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { GodPetOp } from '../requests.ts';

type Numbers = Record<string, number>;

/** What the god pets have, and what their things wait for. */
export interface GodPets {
  /** By slot the grades of their equipment; under 1 that of its master; by pet those of their skills. */
  godPetGradeinfo: Numbers;
  godPetMaster: Numbers;
  godPetSkillGrade: Numbers;
  /** Stars of the pets. */
  stars: Numbers;
}

const { sendGodPetEquip, sendGodPetRaise } = Outgoing.ImmortalMsgProxy;

function state(): GodPets {
  const { godPetGradeinfo, godPetMaster, godPetSkillGrade } = App.imm;
  const stars = App.imm.getImmInfoByType(MasterType.PET)?.sgradeDict ?? {};
  return { godPetGradeinfo, godPetMaster, godPetSkillGrade, stars };
}

/** The equipment that all god pets share, by slot. The floors of their tower open the slots. */
export const godPetEquip: Growth<GodPets> = {
  master: MasterType.GOD_PET_EQUIPMENT_SLOT,
  state,
  grade: ({ godPetGradeinfo }, slot) => godPetGradeinfo[slot] ?? 0,
  top: (slot) => templateOf(godPetEquip, slot)?.maxgrade ?? 0,
  cost: (slot) => templateOf(godPetEquip, slot)?.cost,
  gates(who, slot) {
    const floor = Number(templateOf(godPetEquip, slot)?.p1) || 0;
    return [gate(() => who.petTower() >= floor, 'immpet23', floor)];
  },
  evenly: true,
  send: [sendGodPetEquip, (slot: number) => [slot]],
  event: [GEvent.GOD_PET_EQUIP_UP, GEvent.UPDATE_ANIMAL_DATAS],
  texts: { top: 'imm21' },
};

/** Its master rises once all pieces stand above him. */
export const godPetMaster: Growth<GodPets> = {
  master: MasterType.GOD_PET_EQUIPMENT_MASTER,
  state,
  grade: ({ godPetMaster: grades }) => grades[SHARED] ?? 0,
  top: () => templateOf(godPetMaster, SHARED)?.maxgrade ?? 0,
  cost: () => undefined,
  gates(who, _part, grade) {
    const { godPetGradeinfo } = who.stateOf(godPetMaster);
    const grades = partsOf(godPetEquip).map((slot) => godPetGradeinfo[slot]);
    return [gate(() => membersAbove(grades, grade + 1).all, 'imm147')];
  },
  send: [sendGodPetRaise, GodPetOp.MASTER, thePart],
  event: GEvent.GOD_PET_EQUIP_UP,
  texts: { top: 'imm21' },
};

/** Their skills, which stars raise. The first grade comes with the pet. */
export const godPetSkills: Growth<GodPets> = {
  master: MasterType.GOD_PET_SKILL,
  state,
  grade: ({ godPetSkillGrade }, pet) => godPetSkillGrade[pet] ?? 0,
  top: (pet) => needsOf(pet).length,
  cost: () => undefined,
  gates(who, pet, grade) {
    const stars = () => who.stateOf(godPetSkills).stars[pet] ?? 0;
    return [gate(() => grade > 0 && stars() >= needsOf(pet)[grade], 'immstar1', needsOf(pet)[grade] ?? 1)];
  },
  send: [sendGodPetRaise, GodPetOp.SKILL, thePart],
  event: [GEvent.GOD_PET_SKILL_INFO, GEvent.IMM_INFO_UPDATE],
  texts: { top: 'imm21' },
};

/** The stars that each grade of a skill asks for. */
export const needsOf = (pet: number): readonly number[] =>
  parseNotation(templateOf(godPetSkills, pet)?.p5, 'numbers');
