/*
 * Registers the role screen with its gear page, guide, rules and the ways that lead tasks to it.
 * Frame and page load on demand through import(), while the guide, the rules and the row classes
 * from parts.ts load together with this module.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { Deed } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { NoviceNodeRole } from './NoviceNodeRole.ts';
import './parts.ts';
import { roleTabs } from './roleTabs.ts';
import { roleRules } from './rules.ts';

export default defineFeature({
  guides: { ID_ROLE: NoviceNodeRole, ID_ROLE_ARRAY: NoviceNodeRole },
  fulfilments: { [Deed.WEAR]: { screen: UIConst.ROLE, when: () => RedPointUtils.checkMoreEquipRedPoint() } },
  jumps: { [way.gear]: () => App.ui.openMain(UIConst.ROLE) },
  rules: roleRules,
  frames: { [UIConst.ROLE]: () => import('./RoleFrame.ts') },
  tabs: {
    [UIConst.ROLE]: [
      {
        id: 'RoleEquipmentView',
        ...roleTabs.role,
        view: () => import('./RoleEquipmentView.ts'),
      },
    ],
  },
});
