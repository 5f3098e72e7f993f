import { FunnyShopItem } from '#activities/FunnyShopItem';

/** An offer on a shelf: goods for other goods. */
export class HoildayExchangeItem extends FunnyShopItem {}
