/*
 * Registers the cells of the recharge pages under their own names, by which the skins ask for them
 * as item renderers.
 */
import { registerPart } from '#engine';
import { BuyPackItem } from './BuyPackItem.ts';
import { FightCompleteItem } from './FightCompleteItem.ts';
import { NewRebateItem } from './NewRebateItem.ts';
import { NewTotalRechargeItem } from './NewTotalRechargeItem.ts';
import { TierGiftItem } from './TierGiftItem.ts';

const parts = { BuyPackItem, FightCompleteItem, NewRebateItem, NewTotalRechargeItem, TierGiftItem };

/**
 * Derived from the object above, so one more cell there is both typed and registered without a
 * further line.
 */
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
