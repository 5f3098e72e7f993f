/*
 * Registers the list items at import, under the names by which the skins ask for them.
 */
import { registerPart } from '#engine';
import { ChildAttriItem } from './ChildAttriItem.ts';
import { ChildBornBoxItem } from './ChildBornBoxItem.ts';
import { ChildGoodsItem } from './ChildGoodsItem.ts';

const parts = { ChildAttriItem, ChildBornBoxItem, ChildGoodsItem };

/**
 * Derived from the object, so a new item is typed too.
 */
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
