/*
 * Registers the classes under their own names, by which the skins refer to them, and makes those
 * names known to the type PartKinds.
 */
import { registerPart } from '#engine';
import { EggNest } from './EggNest.ts';
import { GoldEggsFloorItem, GoldEggsTreasuryItem } from './GoldEggsTreasuryView.ts';

const parts = { EggNest, GoldEggsFloorItem, GoldEggsTreasuryItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
