/** The look of the pages that show things to wear or ride, and of the popups with their pills, for skins. */
export { GREAT_LAND, GreatPageLook } from './greatLook.tsx';
export { LAND_HEIGHT, LookPageLook, SceneButtons } from './lookPage.tsx';
export { PillLook } from './pillLook.tsx';
export { RAISE_WIDTH, RaiseLook } from './raiseLook.tsx';
export { SMALL_CARD, smallCard } from './smallCard.tsx';
