/** The scene above the pages that show how others see the player, for skins. */
export { SCENE } from './lookPage.tsx';
