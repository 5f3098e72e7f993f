import type { Amount } from '#core/goods/enough';
import { CHIP } from '#core/goods/runes';

/** How many runes chips become at once. */
export const MOST_SYNTHESES = 10;

interface Synthesis {
  /** Of the rune that comes of them. Its kind is up to luck. */
  quality: number;
  cost: Amount;
}

/** What chips can become, the least first. */
export const SYNTHESES: readonly Synthesis[] = [
  { quality: 2, cost: { tid: CHIP, count: 2 } },
  { quality: 3, cost: { tid: CHIP, count: 4 } },
  { quality: 4, cost: { tid: CHIP, count: 8 } },
];

export const synthesisOf = (quality: number): Synthesis | undefined =>
  SYNTHESES.find((one) => one.quality === quality);
