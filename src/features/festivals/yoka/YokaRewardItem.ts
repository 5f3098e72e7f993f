import { type Pickable, PickCell } from '#widgets/goods/PickCell';

/** Something to wish for. */
export interface Wish extends Pickable {
  tid: number;
}

export class YokaRewardItem extends PickCell<Wish> {}
