/*
 * Registers skills, fetters, red point rules, level pages and the rename popup with the game.
 * Pages and popup are imported when they are first asked for.
 */
import { defineFeature } from '#core/contributions';
import type { UpgradeTemp } from '#core/tables/templates';
import { companionPages } from '../hub/companionTabs.ts';
import { companionFetters, companionSkills } from './growth.ts';
import { upgradeRules } from './rules.ts';

/**
 * Puts the type behind the name, so that a row under 3 in `companionSkills` is registered as
 * `companionSkills3` and the two growths of one type do not collide.
 */
const named = <Row>(name: string, rows: Record<number, Row>) =>
  Object.fromEntries(Object.entries(rows).map(([type, row]) => [name + type, row]));

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkImmSkill1(line: number, slot: number, skill: UpgradeTemp): boolean;
    checkImmSkill3(): boolean;
    checkZedlingCanUsePill(): boolean;
  }
}

export default defineFeature({
  growth: { ...named('companionSkills', companionSkills), ...named('companionFetters', companionFetters) },
  rules: upgradeRules,
  tabs: companionPages('levels', () => import('./levelPages.ts')),
  popups: { ImmRenameView: () => import('./ImmRenameView.ts') },
});
