import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { talismanTabs } from '../frame/talismanTabs.ts';
import {
  combatTalisman,
  smelting,
  smeltingAll,
  talismanSkill,
  talismanSkins,
  talismanTalents,
} from './growth.ts';
import { combatRules } from './rules.ts';

const { soulPills, pctPills } = combatTalisman;

export default defineFeature({
  growth: {
    smelting,
    smeltingAll,
    talismanSkins,
    talismanTalents,
    talismanSkill,
    talismanPills: soulPills,
    talismanPctPills: pctPills,
  },
  looks: { combatTalisman },
  rules: combatRules,
  tabs: {
    [UIConst.TALISMAN]: [
      { ...talismanTabs.combat, id: 'CombatTalismanView', view: () => import('./CombatTalismanView.ts') },
    ],
  },
});
