/** What can be missed. */
export const Missed = { SWEEPS: 1, TRIALS: 2 } as const;
