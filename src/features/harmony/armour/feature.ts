/*
 * Tells the game what the armour consists of: its red dot rules, four growths, tabs and popups.
 * Growths and rules are loaded at once, since dots need them before a view is open, while views
 * and popups are imported when first asked for. The plain import of `parts.ts` is there for its
 * effect: it registers the rows that the skins refer to by name.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { gate } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { anyRed } from '#redpoint/anyRed';
import { armourGrades, armourSteps, gradeSuit, stepSuit } from './growth.ts';
import { armourRules } from './rules.ts';
import './parts.ts';

const { GOODS_UPDATE, HARMONY_ARMOR_STEP_INFO, HARMONY_ARMOR_GRADE_INFO } = GEvent;

declare module '#redpoint/RedPointRules' {
  // `armourRules` is checked against this interface, so a new rule needs its name here too.
  interface RedPointRules {
    checkArmorGradeByTemp(template: UpgradeTemp): boolean;
    checkArmorGradeSuitRed(): boolean;
    checkArmorReward(record: object): boolean;
    checkArmorStepByTemp(template: UpgradeTemp): boolean;
    checkArmorStepSuitRed(): boolean;
    checkArmorGiftRed(): boolean;
  }
}

export default defineFeature({
  rules: armourRules,
  growth: {
    harmonySteps: armourSteps,
    harmonyGrades: armourGrades,
    harmonyStepSuit: stepSuit,
    harmonyGradeSuit: gradeSuit,
  },
  frames: { HarmonyArmorRewardFrame: () => import('./HarmonyArmorRewardFrame.ts') },
  tabs: {
    [UIConst.GOD_WILL]: [
      {
        id: 'HarmonyArmorView',
        index: 3,
        button: 'armorBtn',
        label: 'harmony_armour',
        view: () => import('./HarmonyArmorView.ts'),
        // Wrapped in a function, so that `App.harmony` is read when the gate is checked and not
        // while modules load.
        gates: () => [gate(() => App.harmony.checkHarmonyBtn())],
        dot: {
          rule: anyRed('checkArmorStepRed', 'checkArmorGradeRed', 'checkArmorGiftRed'),
          events: [
            ...[GOODS_UPDATE, HARMONY_ARMOR_STEP_INFO, HARMONY_ARMOR_GRADE_INFO],
            ...[GEvent.HARMONY_ARMOR_STEP_SUIT_INFO, GEvent.HARMONY_ARMOR_GRADE_SUIT_INFO],
            GEvent.HARMONY_ARMOR_GIFT_STATUS,
          ],
        },
      },
    ],
    HarmonyArmorRewardFrame: [
      {
        id: 'HarmonyArmorRewardView',
        button: 'rewardBtn',
        label: 'harmony_gifts',
        view: () => import('./HarmonyArmorRewardView.ts'),
      },
    ],
  },
  popups: {
    HarmonyArmorStepPopUI: () => import('./HarmonyArmorStepPopUI.ts'),
    HarmonyArmorGradePopUI: () => import('./HarmonyArmorGradePopUI.ts'),
    HarmonyArmorStepTipPopUI: () => import('./HarmonyArmorStepTipPopUI.ts'),
    HarmonyArmorGradeTipPopUI: () => import('./HarmonyArmorGradeTipPopUI.ts'),
  },
});
