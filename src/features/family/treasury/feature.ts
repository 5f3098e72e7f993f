/*
 * Hangs the treasury into the family window as a tab and registers the welfare popup; both load
 * their code on demand.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { familyTabs } from '../hub/familyTabs.ts';

export default defineFeature({
  tabs: {
    [UIConst.FAMILY_FUNC]: [
      { ...familyTabs.treasury, id: 'FamilyTreasuryView', view: () => import('./FamilyTreasuryView.ts') },
    ],
  },
  popups: { FamilyWelfareView: () => import('./FamilyWelfareView.ts') },
});
