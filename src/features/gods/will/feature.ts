/*
 * Registers the gods with the rest of the game: their red point rules, the frame of the calls,
 * three tabs of the main page and an entry in the top bar. Frames and views are given as functions
 * around import(), so their code loads when it is asked for. Each dot is paired with the events
 * after which its rule may give another answer.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { calledGods } from '../core/calls.ts';
import { godTabs } from '../core/godTabs.ts';
import { battleCalls, groomCalls, stepsCall, willRules } from './rules.ts';

const { GOODS_UPDATE, GOD_WILL_INFO, GOD_WILL_EQUIP_INFO, GOD_WILL_SKILL_INFO, GOD_ARTIFAC_INFO } = GEvent;

/**
 * Types only: this lets RedPointUtils and willRules know the names and parameters, while the rules
 * themselves are written in willRules.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkIGodWillCallPoint(): boolean;
    checkGodWillActivate(template: UpgradeTemp): boolean;
    checkGodWillCallActive(subType: number): boolean;
    checkGodWillCond(subType: number): boolean;
    /**
     * The two arguments are of different kinds: type is the god who wears the gear, and template
     * is that of the piece.
     */
    checkGodWillEquip(type: number, template: UpgradeTemp): boolean;
    checkGodWillGroom(template: UpgradeTemp): boolean;
    checkGodWillSkillUp(): boolean;
    checkSingleGodWillCallPoint(template: UpgradeTemp): boolean;
    checkTopRed(template: UpgradeTemp): boolean;
  }
}

export default defineFeature({
  rules: willRules,
  frames: { [UIConst.GOD_WILL_CALL]: () => import('./GodWillCallFrame.ts') },
  tabs: {
    [UIConst.GOD_WILL]: [
      {
        ...godTabs.culture,
        id: 'GroomView',
        // This dot covers gifts, gear, masters and artifacts as well as gods ready to come, which
        // is why it listens to more than the tab of the steps.
        view: () => import('./GroomView.ts'),
        dot: {
          rule: groomCalls,
          events: [GOODS_UPDATE, GOD_WILL_INFO, GOD_WILL_EQUIP_INFO, GOD_WILL_SKILL_INFO, GOD_ARTIFAC_INFO],
        },
      },
      {
        ...godTabs.steps,
        id: 'AdvancedView',
        view: () => import('./AdvancedView.ts'),
        dot: { rule: stepsCall, events: [GOODS_UPDATE, GOD_WILL_INFO] },
      },
      {
        ...godTabs.battle,
        id: 'GodBattleView',
        // The VIP grade decides whether the next place is open, so a change of it can light this
        // dot without any news of the gods.
        view: () => import('./GodBattleView.ts'),
        dot: {
          rule: battleCalls,
          events: [GOD_WILL_INFO, GOD_WILL_SKILL_INFO, GEvent.GOD_WILL_BATTLE_INFO, GEvent.VIP_INFO_UPDATE],
        },
      },
    ],
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.GODWILL_CALL,
      place: 680,
      label: 'gods_entry',
      open: UIConst.GOD_WILL_CALL,
      // Whoever has all of them calls nobody.
      show: () => App.godwill.checkCond() && calledGods().some((god) => !(App.godwill.gwStepDic[god] > 0)),
      dot: 'checkIGodWillCallPoint',
      events: [
        ...[GOD_WILL_INFO, GEvent.GODWILL_TASK_UPDATE, GEvent.GOD_WILL_CALL_INFO],
        ...[GOODS_UPDATE, GEvent.CHAPTER_CHANGE],
      ],
    },
  ],
});
