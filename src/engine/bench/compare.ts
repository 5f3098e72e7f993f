export interface Figure {
  name: string;
  value: number;
  unit: string;
  /** The value must not be above it. */
  bound: number;
}

/**
 * How many times longer `ours` takes than `theirs`. They run in turns, and of each side a quick turn counts: what the
 * machine does beside only ever makes turns slower.
 */
export function ratio(ours: () => void, theirs: () => void, turns = 24): number {
  const times = { ours: [] as number[], theirs: [] as number[] };
  const run = (side: 'ours' | 'theirs') => {
    const start = performance.now();
    if (side === 'ours') ours();
    else theirs();
    times[side].push(performance.now() - start);
  };
  for (let turn = 0; turn < turns; turn++) {
    // Who begins changes: the second finds the caches of the first.
    run(turn % 2 ? 'ours' : 'theirs');
    run(turn % 2 ? 'theirs' : 'ours');
  }
  return quick(times.ours) / quick(times.theirs);
}

function quick(times: number[]): number {
  return times.sort((a, b) => a - b)[times.length >> 2];
}
