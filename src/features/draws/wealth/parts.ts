/*
 * Registers the two item classes under the names that skins use, and gives the compiler the same
 * names.
 */
import { registerPart } from '#engine';
import { WealthDishItem, WealthDishLevelItem } from './WealthDishBoxFrame.ts';

const parts = { WealthDishItem, WealthDishLevelItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
