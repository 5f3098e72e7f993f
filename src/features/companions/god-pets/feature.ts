/*
 * Registers the red point rules of the god pets and adds their tab to the companion window. The
 * view is imported only when the tab asks for it, which keeps its code out of the initial load.
 */
import { defineFeature } from '#core/contributions';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { companionTabs } from '../hub/companionTabs.ts';
import { godPetRules } from './rules.ts';

/**
 * Types only: the rules themselves come from `godPetRules`, so a signature changed here has to be
 * changed there too.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkGodPet(all: boolean): boolean;
    checkGodPetEquipTemp(template: UpgradeTemp): boolean;
    checkGodPetItemRp(template: UpgradeTemp): boolean;
    checkGodPetSkill(skin?: UpgradeTemp): boolean;
    checkGodPetSkillRedPoint(): boolean;
    mergePetItemRedpoint(template: UpgradeTemp): boolean;
  }
}

export default defineFeature({
  rules: godPetRules,
  tabs: {
    [UIConst.IMM_PET]: [{ ...companionTabs.gods, id: 'GodPets', view: () => import('./GodPets.ts') }],
  },
});
