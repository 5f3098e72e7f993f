/** What a request about the combat talisman is for. */
export const CombatOp = { SMELT: 1, PILLS: 2, SKIN: 3, WEAR: 4, BIG_SKILL: 5, TALENT: 6 } as const;
export type CombatOp = (typeof CombatOp)[keyof typeof CombatOp];

/** What a request about the other talismans is for. */
export const TalismanOp = { AUX: 1, LEGEND: 2, TYPE: 3 } as const;
export type TalismanOp = (typeof TalismanOp)[keyof typeof TalismanOp];
