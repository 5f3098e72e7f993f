/** The screens before the game use them, too. */
export { controls as skins } from '#boot/look/index';
