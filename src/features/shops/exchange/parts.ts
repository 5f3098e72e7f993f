/*
 * Importing this module registers the shop's item under its typed name.
 */
import { registerPart } from '#engine';
import { ExchangeShopItem } from './ExchangeShopItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    ExchangeShopItem: ExchangeShopItem;
  }
}

registerPart('ExchangeShopItem', ExchangeShopItem);
