import { defineFeature } from '#core/contributions';
import type { UpgradeTemp } from '#core/tables/templates';
import { companionPages } from '../hub/companionTabs.ts';
import { skinRules } from './rules.ts';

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
  popups: {
    ImmortalSkinView: () => import('./ImmortalSkinView.ts'),
    ImmorStarSkillPopui: () => import('./ImmorStarSkillPopui.ts'),
  },
});
