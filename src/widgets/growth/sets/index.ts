/** The looks of the pages that show parts in their groups, and of the popups that raise starred cards, for skins. */
export { PartSetLook } from './partSetLook.tsx';
export { StarCardLook } from './starCardLook.tsx';
