/*
 * Registers the immortal suit with the rest of the program: its growths, dot rules, guide, task,
 * jump, tab and popups. The screens are given as functions that import them, so their modules are
 * loaded on demand, while growth, rules and the guide are imported at once.
 */
import { defineFeature } from '#core/contributions';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { HELD_EVENTS } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Measure } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { anyRed } from '#redpoint/anyRed';
import { suitTabs } from '../core/suitTabs.ts';
import { immortalMerge, immortalStepMaster, immortalSteps } from './growth.ts';
import { NoviceImmSuit } from './NoviceImmSuit.ts';
import { immortalRules, isAnyEnchanted, isAnyMerged, isAnyStepped } from './rules.ts';

export default defineFeature({
  growth: { immortalMerge, immortalSteps, immortalStepMaster },
  rules: immortalRules,
  guides: { ID_STORE_IMM_SUIT: NoviceImmSuit },
  fulfilments: { [Measure.IMMORTAL_SUIT]: { screen: UIConst.SUPER_SUIT, when: isAnyMerged } },
  jumps: { [way.immortalSuit]: () => SwitchHelps.openSuperSuitFrame(0) },
  tabs: {
    [UIConst.SUPER_SUIT]: [
      {
        ...suitTabs.immortal,
        id: 'ImmortalSuitView',
        // The import runs when this function is called, not when the feature is registered.
        view: () => import('./ImmortalSuitView.ts'),
        dot: {
          rule: anyRed(isAnyMerged, isAnyStepped, isAnyEnchanted),
          events: [
            ...HELD_EVENTS,
            GEvent.IMMOR_STEP_EVENT,
            GEvent.IMMOR_STEP_MASTER_EVENT,
            GEvent.IMMOR_ENCHANT_EVENT_ONE_KEY,
            GEvent.FAIRY_SUIT_CAM,
          ],
        },
      },
    ],
  },
  popups: {
    // These names are what popupByName is called with, for example in NoviceImmSuit and
    // ImmortalSuitView, so a new name has to be changed in both places.
    MergeUpPopUI: () => import('./MergeUpPopUI.ts'),
    EvoluUpPopUI: () => import('./EvoluUpPopUI.ts'),
    EvoluSuitPopUI: () => import('./EvoluSuitPopUI.ts'),
    EnchantPopUI: () => import('./EnchantPopUI.ts'),
  },
});
