/** How high the scene is on which all pages of this screen stand, and where it begins, seen from a page. */
export const SCENE = 300;
export const SCENE_TOP = -SCENE - 16;
/** The bar on the way to the next grade. */
export const BAR = { start: 36, length: 266 };
