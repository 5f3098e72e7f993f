/** How high the scene is on which all pages of this screen stand, and where it begins, seen from a page. */
export const SCENE = 300;
export const SCENE_TOP = -SCENE - 16;
