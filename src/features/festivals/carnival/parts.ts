/*
 * Registers the row parts of the carnival with the engine as a side effect of being imported, and
 * adds the same names to PartKinds, so the `parts` object is the one place to extend.
 */
import { registerPart } from '#engine';
import { RevelryBossItem } from './RevelryBossItem.ts';
import { RevelryCostPointItem } from './RevelryCostPointItem.ts';
import { RevelryEquipCollectItem } from './RevelryEquipCollectItem.ts';
import { RevelryFristKillItem } from './RevelryFristKillItem.ts';
import { RevelrySkinCollectItem } from './RevelrySkinCollectItem.ts';

const parts = {
  RevelryBossItem,
  RevelryCostPointItem,
  RevelryEquipCollectItem,
  RevelryFristKillItem,
  RevelrySkinCollectItem,
};

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
