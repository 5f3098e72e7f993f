import { StaticData } from '#core/tables/StaticData';
import type { Prize } from '#server/core/drawBook';
import { artifactPieces } from '../artifacts/sample.ts';

/** The better an artifact is, the rarer are its pieces. */
const RARER: Readonly<Record<number, number>> = { 4: 6, 5: 4, 6: 2 };
const { DRAGON_YGJH: ESSENCE } = StaticData;

/** What lies in the attic. */
export const prizes: readonly Prize[] = [
  ...artifactPieces.map(({ tid, qua }) => ({ goods: { tid, count: 1 }, weight: RARER[qua], great: qua > 5 })),
  { goods: { tid: ESSENCE, count: 5 }, weight: 30 },
  { goods: { tid: ESSENCE, count: 20 }, weight: 6 },
];
