/** A box stands at each tenth of the full amount. */
export const BOXES = 10;

/** What all together have to gather for a box, counted from 1. */
export const thresholdOf = (full: number, index: number): number => Math.floor((full * index) / BOXES);
