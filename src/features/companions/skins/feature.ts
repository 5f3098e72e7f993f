/*
 * Registers what the skins of companions bring to the program: red dot rules, star tabs, homes for
 * goods and two popups. Pages and popups load through import() only when their function is called.
 */
import { defineFeature } from '#core/contributions';
import type { UpgradeTemp } from '#core/tables/templates';
import { companionPages } from '../hub/companionTabs.ts';
import { skinRules } from './rules.ts';

/**
 * Adds signatures to the interface that skinRules is typed against.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkFireSkinCanActivate(): boolean;
    checkImmSkinRedpoint(line: number, skins: readonly UpgradeTemp[]): boolean;
    checkSkinCanActiate(): boolean;
    checkZedlingSkinCanActivate(): boolean;
  }
}

export default defineFeature({
  rules: skinRules,
  tabs: companionPages('stars', () => import('./starPages.ts')),
  // Letters, whistles, sparks, seeds and lanterns
  goodsHomes: {
    3851: 'PartnerLevels',
    3852: 'PetLevels',
    3853: 'FireLevels',
    3854: 'ZedlingLevels',
    3858: 'SpiritPages',
  },
  popups: {
    ImmortalSkinView: () => import('./ImmortalSkinView.ts'),
    ImmorStarSkillPopui: () => import('./ImmorStarSkillPopui.ts'),
  },
});
