/** What the veins of each quality look like. */
const VEINS = ['stone-pile', 'minerals', 'crystal-growth', 'crystal-cluster', 'floating-crystal'];

export const veinOf = (quality = 1): string => VEINS[quality - 1] ?? VEINS[0];

/** Beside its name it has less room than other things on show. */
export const VEIN_SCALE = 0.8;
