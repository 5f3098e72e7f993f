/*
 * Registers the FamilySelectItem class under its own name and adds that name to the engine's part
 * types.
 */
import { registerPart } from '#engine';
import { FamilySelectItem } from './FamilySelectItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    FamilySelectItem: FamilySelectItem;
  }
}

registerPart('FamilySelectItem', FamilySelectItem);
