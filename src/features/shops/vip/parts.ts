/*
 * Registers each class under its own name, the string an itemRenderer in a skin refers to, and
 * adds the same names to PartKinds, so that both lists come from one object.
 */
import { registerPart } from '#engine';
import { RechargeItem } from './RechargeItem.ts';
import { TodayTotalItem } from './TodayTotalItem.ts';
import { VipOpenItemView } from './VipOpenItemView.ts';
import { VipOpenSmallItemView } from './VipOpenSmallItemView.ts';
import { VipUpItem } from './VipUpItem.ts';

/**
 * The key is the registered name, so renaming a class here also changes what skins must ask for.
 */
const parts = { RechargeItem, TodayTotalItem, VipOpenItemView, VipOpenSmallItemView, VipUpItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
