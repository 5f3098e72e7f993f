/*
 * Registers AuctionItem by name on import, for the engine and the type checker.
 */
import { registerPart } from '#engine';
import { AuctionItem } from './AuctionItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    AuctionItem: AuctionItem;
  }
}

registerPart('AuctionItem', AuctionItem);
