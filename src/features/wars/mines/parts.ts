/*
 * Registers the item renderers of the mines with the engine under their class names, and declares
 * the same names to the engine's types. Both come from one table, so a part added there becomes
 * known at run time and to the type checker together. The work happens on import.
 */
import { registerPart } from '#engine';
import { DragonArtifactItem } from './artifacts/DragonArtifactItem.ts';
import { DragonCraftItem } from './floors/DragonCraftItem.ts';
import { DragonLandItem } from './floors/DragonLandItem.ts';
import { DragonMineItem } from './floors/DragonMineItem.ts';
import { DragonProtectedItem } from './floors/DragonProtectedItem.ts';
import { MineReward } from './floors/MineReward.ts';
import { DragonAwardItem } from './ranks/DragonAwardItem.ts';
import { DragonFLogItem, DragonPLogItem } from './ranks/logItems.ts';

const parts = {
  DragonArtifactItem,
  DragonAwardItem,
  DragonCraftItem,
  DragonFLogItem,
  DragonLandItem,
  DragonMineItem,
  DragonPLogItem,
  DragonProtectedItem,
  MineReward,
};

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

// Object.entries types its keys as plain strings, hence the cast back to the names of the table.
for (const [name, part] of Object.entries(parts)) registerPart(name as keyof Parts, part);
