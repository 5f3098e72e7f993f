/** The ways to where two do things, beside those of everybody. */
export const coupleWay = { copy: 1841, ring: 1842, tokens: 1843, time: 1844 } as const;
