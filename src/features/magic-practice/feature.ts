/*
 * Registers magic practice with the rest of the program: its service, message proxy, growths, red
 * point rules, frame and tabs. The growths come from growth.ts and are entered under names of
 * their own, such as `practice` for `mainPath`. Frame and views are given as functions that import
 * them, so their code is loaded on demand.
 */
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { anyRed } from '#redpoint/anyRed';
import { layerGrades, mainPath, practicePills, practiceSkills, separating, stageLayers } from './growth.ts';
import { MagicPracticeManager } from './MagicPracticeManager.ts';
import { MagicPracticeMsgProxy } from './MagicPracticeMsgProxy.ts';
import { openPractice, practiceRules } from './rules.ts';

/**
 * Types `App.magicPractice`. The object itself comes from `services` below, so both have to use
 * the same key.
 */
declare module '#core/App' {
  interface Services {
    magicPractice: MagicPracticeManager;
  }
}

const { MAGIC_PRACTICE_UPDATE, MAGIC_PRACTICE_STAGE_UPDATE, MAGIC_PRACTICE_PASS_SKILL_UPDATE } = GEvent;

/**
 * Types only, which add the signatures of these rules to the shared interface. A rename has to
 * reach the callers of a rule too.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkGodMagicRankPoint(rank: string): boolean;
    checkMPraceiceStageRedPoint(step: number): boolean;
    checkMPraceiceStageTypeRedPoint(stage: number, grade: number): boolean;
    checkMPracticePillRedPoint(): boolean;
    checkMPracticeReikiRedPoint(): boolean;
    checkMPracticeSeparateRedPoint(): boolean;
    getMagicRankPoint(): boolean;
    checkMPraceiceTransmitRedPoint(): boolean;
  }
}

export default defineFeature({
  services: { magicPractice: MagicPracticeManager },
  proxies: [MagicPracticeMsgProxy],
  growth: {
    practice: mainPath,
    practicePills,
    practiceSelves: separating,
    practiceStages: stageLayers,
    practiceLayers: layerGrades,
    practiceSkills,
  },
  rules: practiceRules,
  ways: { openMagicPractice: openPractice },
  frames: { [UIConst.MAGIC_PRACTICE]: () => import('./MagicPracticeFrame.ts') },
  tabs: {
    [UIConst.MAGIC_PRACTICE]: [
      {
        id: 'MagicPracticeSwitchView',
        label: 'practice_practise',
        sign: 'meditation',
        // The dot also listens to goods and VIP events, because pills are paid for in goods and a
        // separation is gated by the VIP grade.
        view: () => import('./MagicPracticeSwitchView.ts'),
        dot: {
          rule: anyRed('checkMPracticeRedPoint'),
          events: [
            ...[MAGIC_PRACTICE_UPDATE, MAGIC_PRACTICE_STAGE_UPDATE, MAGIC_PRACTICE_PASS_SKILL_UPDATE],
            ...[GEvent.MAGIC_PRACTICE_TRANSMIT, GEvent.GOODS_UPDATE, GEvent.VIP_INFO_UPDATE],
          ],
        },
      },
      {
        id: 'MagicPracticeRankView',
        label: 'practice_ranking',
        sign: 'laurel-crown',
        view: () => import('./MagicPracticeRankView.ts'),
        dot: {
          rule: anyRed('getMagicRankPoint'),
          events: [GEvent.RANK_UPDATE_DATA, GEvent.MAGIC_PRACTICE_WORSHIP],
        },
      },
    ],
  },
});
