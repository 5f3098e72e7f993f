/*
 * Registers the item classes of the card with the engine by name and tells the type checker about
 * the same names.
 */
import { registerPart } from '#engine';
import { CardItemRender } from './CardItemRender.ts';
import { ChildOtherItem } from './ChildOtherItem.ts';
import { EncircleItemRender } from './EncircleItemRender.ts';
import { GodWillInfoItem } from './GodWillInfoItem.ts';
import { NinePlayerItem } from './NinePlayerItem.ts';
import { NinePlayInfoItem } from './NinePlayInfoItem.ts';
import { xwItemRender } from './xwItemRender.ts';

const parts = {
  CardItemRender,
  ChildOtherItem,
  EncircleItemRender,
  GodWillInfoItem,
  NinePlayInfoItem,
  NinePlayerItem,
  xwItemRender,
};

/**
 * Maps each class to the type of its objects, since a part is used as an object and not as its
 * class.
 */
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

// The property name is the name under which the class is registered, so renaming an entry above
// renames the part.
for (const [name, type] of Object.entries(parts)) registerPart(name, type);
