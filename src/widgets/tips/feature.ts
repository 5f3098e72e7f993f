/*
 * Offers both services as App.specialTips and App.tip, and loads the help popup's code only when
 * it is called for.
 */
import { defineFeature } from '#core/contributions';
import { SpecialTipsBar } from './cards/SpecialTipsBar.ts';
import { TipManager } from './TipManager.ts';

declare module '#core/App' {
  interface Services {
    specialTips: SpecialTipsBar;
    tip: TipManager;
  }
}

export default defineFeature({
  services: { specialTips: SpecialTipsBar, tip: TipManager },
  popups: { HelpDescFrame: () => import('./help/HelpDescFrame.ts') },
});
