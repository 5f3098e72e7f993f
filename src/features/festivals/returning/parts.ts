/*
 * Registers the classes of the rows under their own names, by which the skins ask for them as
 * `itemRenderer`, and adds the same names to the engine's types.
 */
import { registerPart } from '#engine';
import { GoBackBuyItem } from './GoBackBuyItem.ts';
import { GoBackChargeItem } from './GoBackChargeItem.ts';
import { GoBackLoginItem } from './GoBackLoginItem.ts';
import { GoBackTaskItem } from './GoBackTaskItem.ts';

const parts = { GoBackBuyItem, GoBackChargeItem, GoBackLoginItem, GoBackTaskItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
