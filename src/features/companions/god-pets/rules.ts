/*
 * Decides when god pets, their gear, their master and their skills show a red dot. Small rules
 * judge one god or slot through `canRaise`; the rules for whole pages gather them and first ask
 * whether the tab is open. They reach one another through `RedPointUtils`, not directly.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { partsOf, templateOf } from '#core/growth/attributes';
import { SHARED } from '#core/growth/Look';
import { canRaise } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { godPetEquip, godPetMaster, godPetSkills } from '../core/growth/godPets.ts';
import { areStrong, godPets, petRow, skillOfGod } from './gods.ts';

const { PET } = MasterType;

/** The tab of the pets' frame with the god pets. */
const GODS = 4;

const isOpen = () => SwitchHelps.openPetFrame.isOpen(GODS);
const petOf = ({ tid }: UpgradeTemp) => UpgradeTemplate.getSubTypeByTid(tid);

export const godPetRules: Partial<RedPointRules> = {
  checkGodPetItemRp: (god) => canRaise(petRow().raise, petOf(god)),
  checkGodPetSkill(god) {
    // Without a god the rule judges the pet in use. If there is no info or nobody in use, `shown`
    // is undefined and the answer is false.
    const { stempDict = {}, use = 0 } = App.imm.getImmInfoByType(PET) ?? {};
    const shown = god ?? stempDict[use];
    return !!shown && canRaise(godPetSkills, skillOfGod(shown));
  },
  checkGodPetEquipTemp: (slot) => canRaise(godPetEquip, petOf(slot)),
  checkGodPet: () =>
    partsOf(godPetEquip).some((slot) => {
      // A slot without a template is passed over and lights nothing.
      const template = templateOf(godPetEquip, slot);
      return !!template && RedPointUtils.checkGodPetEquipTemp(template);
    }),
  checkGodPetSkillRedPoint: () => canRaise(godPetMaster, SHARED),
  checkGodPetRp: () =>
    isOpen() &&
    (godPets().some(({ temp }) => RedPointUtils.checkGodPetItemRp(temp)) ||
      RedPointUtils.checkGodPet(true) ||
      RedPointUtils.checkGodPetSkillRedPoint()),

  /** Its skill can rise, or it could share its power and nobody does. */
  mergePetItemRedpoint: (god) =>
    App.imm.getStartGrade(PET, petOf(god)) > 0 &&
    (RedPointUtils.checkGodPetSkill(god) || (!App.imm.hadPetMerge && areStrong())),
  // A god without stars never counts here, even if pets are strong enough to merge.
  checkGodPetMergeRp: () =>
    isOpen() &&
    (RedPointUtils.ImmBattleRedPoint(PET) ||
      godPets().some(({ temp }) => RedPointUtils.mergePetItemRedpoint(temp))),
};
