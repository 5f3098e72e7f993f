/*
 * Prints the average time of two skill red point checks and of the growth lookups in a started
 * game; it asserts nothing, so it fails only when something throws.
 */
import { it } from 'vitest';
import { contributedTable } from '#core/contributions';
import { canRaise } from '#core/growth/raiseState';
import { startGame } from '#test/startGame';
import { RedPointUtils } from './RedPointUtils.ts';
it('x', async () => {
  await startGame({ startAs: { chapter: 50, level: 90, goods: 'all' } });
  // Fifty untimed calls come first, so that one-time work stays out of the average.
  const time = (name: string, ask: () => unknown) => {
    for (let i = 0; i < 50; i++) ask();
    const t = performance.now();
    for (let i = 0; i < 200; i++) ask();
    console.log(name, ask(), ((performance.now() - t) / 200).toFixed(4), 'ms');
  };
  for (const name of ['checkActSkillUpgrade','checkSkillAllRedPoint'] as const) time(name, RedPointUtils[name]);
  time('table', () => contributedTable('growth') && 1);
  const g = contributedTable('growth').activeSkills;
  time('canRaise', () => canRaise(g, 1));
});
