import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { NoviceNodeRole } from './NoviceNodeRole.ts';
import './parts.ts';
import { roleTabs } from './roleTabs.ts';

declare module '#core/text/textKeys' {
  interface TextKeys {
    role_best_worn: 0;
    role_big_skills: 0;
    role_collection: 0;
    role_couple: 0;
    role_dark_five: 0;
    role_fashion: 0;
    role_food: 0;
    role_gear: 0;
    role_god_suit: 0;
    role_knights: 0;
    role_lantern: 0;
    role_left_relic: 0;
    role_looks: 0;
    role_meridians: 0;
    role_no_piece: 0;
    role_prestige: 0;
    role_ranking: 0;
    role_right_relic: 0;
    role_ring: 0;
    role_runes: 0;
    role_spirit: 0;
    role_suits: 0;
    role_title: 0;
    role_weapon: 0;
    role_wings: 0;
  }
}

export default defineFeature({
  guides: { ID_ROLE: NoviceNodeRole, ID_ROLE_ARRAY: NoviceNodeRole },
  frames: { [UIConst.ROLE]: async () => (await import('./RoleFrame.ts')).RoleFrame },
  tabs: {
    [UIConst.ROLE]: [
      {
        id: 'RoleEquipmentView',
        ...roleTabs.role,
        view: async () => (await import('./RoleEquipmentView.ts')).RoleEquipmentView,
      },
    ],
  },
});
