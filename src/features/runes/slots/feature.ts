/*
 * Ties the rune screen and its red point rules to the game; the screen's code is loaded when its
 * import is called.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { slotRules } from './rules.ts';
import './parts.ts';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkRuneChips(): boolean;
  }
}

export default defineFeature({
  frames: { [UIConst.RUNE]: () => import('./RuneFrame.ts') },
  rules: slotRules,
});
