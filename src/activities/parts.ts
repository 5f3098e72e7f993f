import { registerPart } from '#engine';
import { BagRow } from './BagRow.ts';
import { OptionalBuySelectItem } from './choices/OptionalBuySelectItem.ts';
import { DrawRateItem } from './draws/DrawRatesFrame.ts';
import { FunnyTreasureRecordItem } from './draws/FunnyTreasureRecordFrame.ts';
import { FunnyBagSItem } from './FunnyBagSItem.ts';
import { FunnyShopItem } from './FunnyShopItem.ts';

const parts = {
  BagRow,
  DrawRateItem,
  FunnyBagSItem,
  FunnyShopItem,
  FunnyTreasureRecordItem,
  OptionalBuySelectItem,
};

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
