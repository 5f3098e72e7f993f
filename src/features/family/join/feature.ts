/*
 * Ties the family selection frame to its id and gives it two tabs. Frame and views are imported
 * dynamically, so each loads only when its function is called.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';

export default defineFeature({
  frames: { [UIConst.FAMILY_SELECT]: () => import('./FamilySelectFrame.ts') },
  tabs: {
    [UIConst.FAMILY_SELECT]: [
      {
        id: 'FamilySelectListView',
        button: 'listBtn',
        label: 'family_find',
        view: () => import('./FamilySelectListView.ts'),
      },
      {
        id: 'FamilyCreateView',
        button: 'createBtn',
        label: 'family_found',
        view: () => import('./FamilyCreateView.ts'),
      },
    ],
  },
});
