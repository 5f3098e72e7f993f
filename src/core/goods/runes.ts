/** Pieces of runes: a material without attributes. */
export const RUNE_CHIP = 7012;
export const CHIP = RUNE_CHIP * 100_000 + 1;
/** Gold runes have this quality, normal ones less. */
const GOLD_RUNE = 7;

/** From a normal rune's id to that of its golden form. */
const GOLD_FORM = 1100;

export const isGoldRune = ({ quality }: { quality: number }): boolean => quality >= GOLD_RUNE;
export const goldFormOf = (tid: number): number => tid + GOLD_FORM;
export const normalFormOf = (tid: number): number => tid - GOLD_FORM;
