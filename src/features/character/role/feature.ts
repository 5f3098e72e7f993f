import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { NoviceNodeRole } from './NoviceNodeRole.ts';
import './parts.ts';
import { roleTabs } from './roleTabs.ts';

export default defineFeature({
  guides: { ID_ROLE: NoviceNodeRole, ID_ROLE_ARRAY: NoviceNodeRole },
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
