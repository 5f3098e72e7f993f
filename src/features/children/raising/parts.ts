/*
 * Registers the nursery's item classes with the engine, and their types with PartKinds, so that
 * skins can name them.
 */
import { registerPart } from '#engine';
import { ChildComposeItem } from './ChildComposeItem.ts';
import { ChildHeadItem } from './ChildHeadItem.ts';
import { ChildSkillItem } from './ChildSkillItem.ts';
import { ChildTalentItem } from './ChildTalentItem.ts';

/**
 * Each key becomes the registered name, so skins must spell it alike.
 */
const parts = { ChildComposeItem, ChildHeadItem, ChildSkillItem, ChildTalentItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
