export interface Figure {
  name: string;
  value: number;
  unit: string;
  /** The value must not be above it. */
  bound: number;
}

/**
 * How many times longer `ours` takes than `theirs`. They run in turns, so that whatever else the machine does hits both,
 * and the median of the turns counts.
 */
export function ratio(ours: () => void, theirs: () => void, turns = 21): number {
  const run = (work: () => void) => {
    const start = performance.now();
    work();
    return performance.now() - start;
  };
  for (let i = 0; i < 3; i++) {
    ours();
    theirs();
  }
  const shares = Array.from({ length: turns }, (_, turn) => {
    // Who begins changes, too: the second finds the caches of the first.
    if (turn % 2) {
      const mine = run(ours);
      return mine / run(theirs);
    }
    const other = run(theirs);
    return run(ours) / other;
  });
  return shares.sort((a, b) => a - b)[turns >> 1];
}
