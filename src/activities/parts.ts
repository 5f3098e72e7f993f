import { registerPart } from '#engine';
import { BagRow } from './BagRow.ts';
import { FunnyBagSItem } from './FunnyBagSItem.ts';
import { FunnyShopItem } from './FunnyShopItem.ts';

const parts = { BagRow, FunnyBagSItem, FunnyShopItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
