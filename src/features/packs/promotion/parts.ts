/*
 * Registers the three items under their own names as soon as it is imported, and tells the type
 * checker which class belongs to each name.
 */
import { registerPart } from '#engine';
import { IncentiveBoxItem } from './IncentiveBoxItem.ts';
import { SevenDayCeremonyItem } from './SevenDayCeremonyItem.ts';
import { UseRebateItem } from './UseRebateItem.ts';

const parts = { IncentiveBoxItem, SevenDayCeremonyItem, UseRebateItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
