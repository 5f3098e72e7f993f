/** The type of the maps of the climb. */
export const FAIRY_MAP = 912;

/** Operations of the climb. */
export const Climb = { SWEEP: 2, NEXT_CHAPTER: 3 } as const;
