import { defineFeature } from '#core/contributions';
import { companionPages } from '../hub/companionTabs.ts';
import { skinRules } from './rules.ts';

export default defineFeature({
  rules: skinRules,
  tabs: companionPages('stars', () => import('./starPages.ts')),
  popups: {
    ImmortalSkinView: () => import('./ImmortalSkinView.ts'),
    ImmorStarSkillPopui: () => import('./ImmorStarSkillPopui.ts'),
  },
});
