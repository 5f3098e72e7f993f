/** Five lines on which the prizes stand, the first tier at the bottom. */
export const STAVE = { width: 444, height: 366, lines: 5, first: 302, gap: 56 } as const;

/** Where the line of a tier lies. */
export const lineAt = (tier: number): number => STAVE.first - (tier - 1) * STAVE.gap;
