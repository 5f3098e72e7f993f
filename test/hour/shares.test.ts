import { expect, it } from 'vitest';

const CHAPTERS = [10, 30, 60, 100, 130, 160, 200, 250, 300];
/** So many chapters after it has opened, a feature may no longer fall below this share of a fight. */
const LATER = 100;
const LEAST = 0.005;

// It takes minutes, and is read after a change of what a feature gives: SHARES=1 npx vitest run test/hour/shares
it.runIf(process.env.SHARES)('all that is raised counts', { timeout: 1_000_000 }, async () => {
  // Loaded here, so that others needn't wait for it.
  const { sharesAt } = await import('./shares.ts');
  const opened: Record<string, number> = {};
  const thin: string[] = [];
  const percent = (share: number) => (100 * share).toFixed(1).padStart(6);
  for (const chapter of CHAPTERS) {
    console.log(`chapter ${chapter}: of the power, the damage, the time that the player lasts, in percent`);
    for (const { feature, power, damage, life } of await sharesAt(chapter)) {
      console.log(percent(power), percent(damage), percent(life), ` ${feature}`);
      opened[feature] ??= chapter;
      const isNew = chapter < opened[feature] + LATER;
      const isOld = chapter > opened[feature] + LATER + 50;
      if (!isNew && !isOld && Math.max(damage, life) < LEAST) thin.push(`${feature} at ${chapter}`);
    }
  }
  expect(thin).toEqual([]);
});
