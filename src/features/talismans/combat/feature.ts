/*
 * Registers the combat talisman with the game: its growths, its look, its red dot rules and its
 * tab. The view is imported only when the tab asks for it, while growths and rules are there from
 * the start.
 */
import { defineFeature } from '#core/contributions';
import type { UpgradeTemp } from '#core/tables/templates';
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

/**
 * growth.ts does not export the two pill growths, so they are taken from the look.
 */
const { soulPills, pctPills } = combatTalisman;

/**
 * Makes the names of these rules known to the type checker; combatRules supplies what they do.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkCombatTalismenGradePoint(): boolean;
    checkSingleCombatTalentSkillPoint(template: UpgradeTemp): boolean;
    checkCombatBigSkillPoint(): boolean;
    checkCombatPctPillPoint(): boolean;
    checkCombatPillPoint(): boolean;
    checkCombatTalentPoint(): boolean;
    checkCombatTalismenSkinPoint(): boolean;
  }
}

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
