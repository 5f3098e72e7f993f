/*
 * Registers the tendon features with the game: the two growths, their red point rules, the frame
 * with its tabs, and the popup for series bonuses. Views are handed over as functions that import
 * them, so their code loads when it is first asked for.
 */
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { anyRed } from '#redpoint/anyRed';
import { tendonRules } from './rules.ts';
import { tendons, wildTendons } from './tendons.ts';

/**
 * Merged into the shared interface, which lets the cells call these two rules with checked
 * arguments.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkOneTendonsFramePoint(record: object): boolean;
    checkWildTendonsRedPoint(subType: number): boolean;
  }
}

/**
 * The rule names given to anyRed are plain texts and must match the keys in rules.ts letter for
 * letter, odd spelling included.
 */
export default defineFeature({
  growth: { tendons, wildTendons },
  rules: tendonRules,
  frames: { [UIConst.TENDONS]: () => import('./TendonsFrame.ts') },
  popups: { TendonsOtherAttrView: () => import('./TendonsOtherAttrView.ts') },
  tabs: {
    [UIConst.TENDONS]: [
      {
        id: 'TendonsView',
        index: 0,
        label: 'tendons_own',
        sign: 'meditation',
        view: () => import('./TendonsView.ts'),
        dot: {
          rule: anyRed('checkTendonsFrameRedPoint'),
          events: [GEvent.TENDONS_GRADE_UPDATE, GEvent.POINT_CHANGE],
        },
      },
      {
        id: 'WildTendonsView',
        label: 'tendons_wild',
        sign: 'tiger-head',
        view: () => import('./WildTendonsView.ts'),
        dot: {
          rule: anyRed('checAllkWildTendonsRedPoint'),
          events: [GEvent.WILD_TENDONS_UPDADE, GEvent.POINT_CHANGE, GEvent.GOODS_UPDATE],
        },
      },
    ],
  },
});
