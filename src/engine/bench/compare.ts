export interface Figure {
  name: string;
  value: number;
  unit: string;
  /** The value must not be above it. */
  bound: number;
}

declare global {
  interface Window {
    /** Milliseconds that the processor has worked for the page; the tool that opens it provides this. */
    processorTime?(): Promise<number>;
  }
}

/**
 * How many times more work `ours` is than `theirs`. They run in turns, and of each side a quick turn counts. Make a turn
 * last some milliseconds at least.
 */
export async function ratio(ours: () => void, theirs: () => void, turns = 24): Promise<number> {
  const times = { ours: [] as number[], theirs: [] as number[] };
  const run = async (side: 'ours' | 'theirs') => {
    const start = await workTime();
    if (side === 'ours') ours();
    else theirs();
    times[side].push((await workTime()) - start);
  };
  for (let turn = 0; turn < turns; turn++) {
    // Who begins changes: the second finds the caches of the first.
    await run(turn % 2 ? 'ours' : 'theirs');
    await run(turn % 2 ? 'theirs' : 'ours');
  }
  return quick(times.ours) / quick(times.theirs);
}

/** On a busy machine the time on the wall says little. */
async function workTime(): Promise<number> {
  if (typeof window === 'undefined' || !window.processorTime) return performance.now();
  return window.processorTime();
}

function quick(times: number[]): number {
  return times.sort((a, b) => a - b)[times.length >> 2];
}
