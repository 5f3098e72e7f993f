import { availableParallelism, loadavg } from 'node:os';

/** A machine that has more to do than it can takes so many times as long. */
export const busy = (): number => Math.max(1, loadavg()[0] / availableParallelism());
