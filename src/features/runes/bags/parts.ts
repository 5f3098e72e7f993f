/*
 * Registers the three rune item classes as engine parts under their own names, while PartKinds
 * gains matching instance types derived from the same object.
 */
import { registerPart } from '#engine';
import { RunesBagItem } from './RunesBagItem.ts';
import { RunesChooseItem } from './RunesChooseItem.ts';
import { RunesHighBagItem } from './RunesHighBagItem.ts';

const parts = { RunesBagItem, RunesHighBagItem, RunesChooseItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
