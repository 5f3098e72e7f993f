import { ShopItemRenderer } from './ShopItemRenderer.ts';

/** Goods on the lower boards. */
export class ShopSmallItem extends ShopItemRenderer {}
