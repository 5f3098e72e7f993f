import { BagView } from './BagView.ts';

/** Items, boxes and cards. */
export class ItemBagView extends BagView {
  protected readonly masterTypes = [3, 5];
}
