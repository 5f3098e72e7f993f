import { expect, it } from 'vitest';

const CHAPTERS = [
  ...[10, 14, 18, 24, 28, 32, 36, 41, 47, 50, 56, 60, 66, 75, 80, 85, 97],
  ...[110, 130, 150, 180, 200, 250, 300],
];
/** So many chapters after it has opened, a feature is no longer new, and so many later it is old. */
const [NEW, OLD] = [12, 100];
/**
 * What it shall give by then, of the damage or of the time that the player lasts: about two percent, and one. Roles that
 * start further on have raised some things less than players have.
 */
const [FIRST, LATER] = [0.018, 0.008];

// It takes minutes, and is read after a change of what a feature gives: SHARES=1 npx vitest run test/hour/shares
it.runIf(process.env.SHARES)('all that is raised counts', { timeout: 1_000_000 }, async () => {
  // Loaded here, so that others needn't wait for it.
  const { sharesAt } = await import('./shares.ts');
  const known = new Map<string, { opened: number; best: number; later?: number }>();
  const percent = (share: number) => (100 * share).toFixed(1).padStart(6);
  // To the tenth of a percent that is printed.
  const rounded = (share: number) => Math.round(1000 * share) / 1000;
  for (const chapter of CHAPTERS) {
    console.log(`chapter ${chapter}: of the power, the damage, the time that the player lasts, in percent`);
    for (const { feature, power, damage, life } of await sharesAt(chapter)) {
      console.log(percent(power), percent(damage), percent(life), ` ${feature}`);
      const share = rounded(Math.max(damage, life));
      const own = known.get(feature) ?? { opened: chapter, best: 0 };
      if (chapter <= own.opened + NEW) own.best = Math.max(own.best, share);
      else if (chapter >= own.opened + OLD) own.later ??= share;
      known.set(feature, own);
    }
  }
  const thin = [...known].filter(([, { best, later = 1 }]) => best < FIRST || later < LATER);
  expect(thin).toEqual([]);
});
