import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { companionTabs } from '../hub/companionTabs.ts';
import { godPetRules } from './rules.ts';

export default defineFeature({
  rules: godPetRules,
  tabs: {
    [UIConst.IMM_PET]: [{ ...companionTabs.gods, id: 'GodPets', view: () => import('./GodPets.ts') }],
  },
});
