/*
 * Registers the market's item classes with the engine under their own names, and declares the same
 * names to its types, both from a single object.
 */
import { registerPart } from '#engine';
import { TradeFilter } from './TradeFilter.ts';
import { VenDueItem } from './VenDueItem.ts';
import { VenDueSaleItem } from './VenDueSaleItem.ts';
import { VendueBagItem } from './VendueBagItem.ts';

const parts = { TradeFilter, VenDueItem, VenDueSaleItem, VendueBagItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
