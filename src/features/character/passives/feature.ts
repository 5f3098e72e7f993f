/*
 * Registers passive skills and their realm as growths, adds their red dot rules, and puts their
 * page on a tab of the SEALEDBOOK window.
 */
import { defineFeature } from '#core/contributions';
import { chapter } from '#core/gates/gates';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { anyRed } from '#redpoint/anyRed';
import { passiveSkills, skillRealm } from './passives.ts';
import { passiveRules } from './rules.ts';

/**
 * Declares the signatures of the rules that rules.ts implements, so that anyRed and RedPointUtils
 * can be called with these names.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkEncircleCanAdvanced(): boolean;
    checkEncircleCanUpgrade(): boolean;
    checkPasSkillByTemp(template: UpgradeTemp): boolean;
    encircleUpGradeRedPoint(
      lists: Record<string, UpgradeTemp[]>,
      keys: readonly (number | string)[],
      index: number,
    ): boolean;
  }
}

export default defineFeature({
  growth: { passiveSkills, skillRealm },
  rules: passiveRules,
  tabs: {
    [UIConst.SEALEDBOOK]: [
      {
        id: 'EncircleView',
        index: 1,
        label: 'bag4',
        // The page's module is loaded only when this function is called, which keeps it out of the
        // feature's own imports.
        view: () => import('./EncircleView.ts'),
        gates: () => [chapter(StaticData.ENCIRCLE_CH)],
        dot: {
          rule: anyRed('checkEncircleCanUpgrade', 'checkEncircleCanAdvanced'),
          events: [GEvent.GOODS_UPDATE, GEvent.PAS_SKILLINFO_UPDATE, GEvent.SKILL_REALM_UPDATE],
        },
      },
    ],
  },
});
