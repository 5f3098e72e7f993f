/*
 * Registers the family skills as a way of growth and gives the `UIConst.FAMILY_FUNC` screen a tab
 * whose view loads on demand.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { familyTabs } from '../hub/familyTabs.ts';
import { familySkills } from '../state/growth.ts';

export default defineFeature({
  growth: { familySkills },
  tabs: {
    [UIConst.FAMILY_FUNC]: [
      { ...familyTabs.skills, id: 'FamilySkillView', view: () => import('./FamilySkillView.ts') },
    ],
  },
});
