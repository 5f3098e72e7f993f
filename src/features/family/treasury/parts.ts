/*
 * Makes `FamilyTaskItem` known by name, so that the skin can use it.
 */
import { registerPart } from '#engine';
import { FamilyTaskItem } from './FamilyTaskItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    FamilyTaskItem: FamilyTaskItem;
  }
}

registerPart('FamilyTaskItem', FamilyTaskItem);
