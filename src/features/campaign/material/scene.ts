/** The type of the maps on which materials are won. */
export const MATERIAL_MAP = 911;
