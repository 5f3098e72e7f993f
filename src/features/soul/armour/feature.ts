/*
 * Ties the armour into the program: its dot rules, its tab in the soul window, and the ring popup,
 * which also serves as the item display of soul rings. Both views sit behind dynamic imports, so
 * this module doesn't load them itself.
 */
import { defineFeature } from '#core/contributions';
import { MasterType } from '#core/tables/MasterType';
import { UIConst } from '#core/tables/UIConst';
import { soulTabs } from '../core/soulTabs.ts';
import { armourRules } from './rules.ts';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkSoulRingSontypeRedPoint(subType: number): boolean;
    checkSoulArmourOneAdvanceRedPoint(subType: number): boolean;
    checkSoulArmourOneEvolveRedPoint(subType: number): boolean;
  }
}

export default defineFeature({
  rules: armourRules,
  tabs: {
    [UIConst.SOUL]: [{ ...soulTabs.armour, id: 'SoulArmourView', view: () => import('./SoulArmourView.ts') }],
  },
  popups: { SoulArmourRingPopUi: () => import('./SoulArmourRingPopUi.ts') },
  itemShows: { [MasterType.SOUL_RING]: 'SoulArmourRingPopUi' },
});
