/*
 * Contributes the work rules as a feature and gives the red point rule its type.
 */
import { defineFeature } from '#core/contributions';
import { workRules } from './rules.ts';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    ImmBattleOneRedPoint(index: number, line: number): boolean;
  }
}

export default defineFeature({ rules: workRules });
