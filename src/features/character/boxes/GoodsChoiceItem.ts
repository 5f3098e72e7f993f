import { PickCell } from '#widgets/goods/PickCell';

/** One of the contents that a box lets the player choose from. */
export class GoodsChoiceItem extends PickCell {}
