/*
 * Registers the four shelf classes under their own names for use in skins. Types and registrations
 * come from the same object, so a class added there gets both.
 */
import { registerPart } from '#engine';
import { ShopItemRenderer } from './ShopItemRenderer.ts';
import { ShopOffer } from './ShopOffer.ts';
import { ShopShelf } from './ShopShelf.ts';
import { ShopSmallItem } from './ShopSmallItem.ts';

const parts = { ShopItemRenderer, ShopOffer, ShopShelf, ShopSmallItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
