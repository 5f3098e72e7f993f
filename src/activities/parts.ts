/*
 * Registers ten view classes with the engine under their own names as soon as the module is
 * imported, and adds the same names to the engine's types, so both follow from one table.
 */
import { registerPart } from '#engine';
import { BagRow } from './BagRow.ts';
import { DamageRankItem } from './called/DamageRankItem.ts';
import { StarItem } from './called/StarItem.ts';
import { OptionalBuySelectItem } from './choices/OptionalBuySelectItem.ts';
import { DrawRankView } from './draws/DrawRankView.ts';
import { DrawRateItem } from './draws/DrawRatesFrame.ts';
import { FunnyTreasureRecordItem } from './draws/FunnyTreasureRecordFrame.ts';
import { FunnyBagSItem } from './FunnyBagSItem.ts';
import { FunnyShopItem } from './FunnyShopItem.ts';
import { SuperTurnRecordItem } from './turntables/SuperTurnRecordItem.ts';

const parts = {
  BagRow,
  DamageRankItem,
  DrawRankView,
  DrawRateItem,
  FunnyBagSItem,
  FunnyShopItem,
  FunnyTreasureRecordItem,
  OptionalBuySelectItem,
  StarItem,
  SuperTurnRecordItem,
};

/**
 * Turns each class into the type of its instances, so a new entry in the table is typed without a
 * second list.
 */
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
