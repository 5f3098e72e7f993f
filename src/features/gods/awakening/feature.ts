/*
 * Hooks awakening, talents and training into the game: it hands over the red point rules and adds
 * three tabs to the window of the forms. Each view is imported only when its tab asks for it.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { formTabs } from '../core/godTabs.ts';
import { awakeningRules } from './rules.ts';

/**
 * Declares the rules with their arguments, so that calls through RedPointUtils are typed.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkAwakeRedPoint(subType: number): boolean;
    checkFlashTalOneSkill(subType: number, index: number): boolean;
    checkFlashTraOneSkill(subType: number): boolean;
    checkGodItemRedPoint(subType: number): boolean;
  }
}

export default defineFeature({
  rules: awakeningRules,
  tabs: {
    [UIConst.FLASH]: [
      { ...formTabs.talents, id: 'FlashTalView', view: () => import('./FlashTalView.ts') },
      { ...formTabs.training, id: 'FlashTraView', view: () => import('./FlashTraView.ts') },
      { ...formTabs.awakening, id: 'FlashAwakeView', view: () => import('./FlashAwakeView.ts') },
    ],
  },
});
