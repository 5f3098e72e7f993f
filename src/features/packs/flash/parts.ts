/*
 * Registers the sale's row under the name its skin uses.
 */
import { registerPart } from '#engine';
import { FlashSaleItem } from './FlashSaleItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    FlashSaleItem: FlashSaleItem;
  }
}

registerPart('FlashSaleItem', FlashSaleItem);
