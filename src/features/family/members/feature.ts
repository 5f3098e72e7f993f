/*
 * Adds the members' tab to FAMILY_FUNC and three popups, each behind a dynamic import that runs
 * when its loader is called.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { familyTabs } from '../hub/familyTabs.ts';

export default defineFeature({
  tabs: {
    [UIConst.FAMILY_FUNC]: [
      { ...familyTabs.members, id: 'FamilyMemberView', view: () => import('./FamilyMemberView.ts') },
    ],
  },
  popups: {
    // These keys are the names that FamilyMemberView passes to popupByName, so both sides change
    // together.
    FamilyApplyPopui: () => import('./FamilyApplyPopui.ts'),
    FamilyRenamePopui: () => import('./FamilyRenamePopui.ts'),
    FamilyUpgradePopui: () => import('./FamilyUpgradePopui.ts'),
  },
});
