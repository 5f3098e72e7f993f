/** A land on the map of chapters. One fills the window. */
export const LAND = { height: 660, gap: 8 } as const;
