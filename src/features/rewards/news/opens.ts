/** What opens a function of the road: kinds of conditions. */
export const Opens = { LEVEL: 1, CHAPTER: 13 } as const;
