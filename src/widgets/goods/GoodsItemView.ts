import { BaseItemView } from './BaseItemView.ts';

/** A goods cell that opens the goods' details. */
export class GoodsItemView extends BaseItemView {}
