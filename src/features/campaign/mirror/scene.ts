/** The type of the map on which players fight mirror images. */
export const MIRROR_SCENE = 901;
