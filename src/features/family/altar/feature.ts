/*
 * Adds the altar as a tab of the family window and registers its two popups, with each module
 * imported when its loader is called.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { familyTabs } from '../hub/familyTabs.ts';

export default defineFeature({
  tabs: {
    [UIConst.FAMILY_FUNC]: [
      { ...familyTabs.altar, id: 'FamilyLarView', view: () => import('./FamilyLarView.ts') },
    ],
  },
  popups: {
    // These names must equal the strings that `FamilyLarView` passes to `popupByName`.
    FamilyLarAwardFrame: () => import('./FamilyLarAwardFrame.ts'),
    FamilyLarSkillAttriView: () => import('./FamilyLarSkillAttriView.ts'),
  },
});
