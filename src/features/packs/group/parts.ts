/*
 * Registers the item classes with the engine under their own names, which the skins give as
 * itemRenderer. Importing the module does it, so that must happen before such a list is built.
 * PartKinds is derived from the same object and stays in step.
 */
import { registerPart } from '#engine';
import { CombineItem } from './CombineItem.ts';
import { FlyGiftItem } from './FlyGiftItem.ts';
import { GroupPurchaseItemRender } from './GroupPurchaseItemRender.ts';
import { OptionalAllAItem } from './OptionalAllAItem.ts';
import { OptionalBuyAddItem } from './OptionalBuyAddItem.ts';
import { OptionalGemItem } from './OptionalGemItem.ts';

const parts = {
  CombineItem,
  FlyGiftItem,
  GroupPurchaseItemRender,
  OptionalAllAItem,
  OptionalBuyAddItem,
  OptionalGemItem,
};

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
