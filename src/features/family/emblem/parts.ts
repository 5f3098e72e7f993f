/*
 * Registers the two emblem classes as parts under the names that the skins use, and types each
 * name with its class.
 */
import { registerPart } from '#engine';
import { FamilyEmblemItem } from './FamilyEmblemItem.ts';
import { FamilyUpdateEmblemView } from './FamilyUpdateEmblemView.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    FamilyEmblemItem: FamilyEmblemItem;
    FamilyUpdateEmblemView: FamilyUpdateEmblemView;
  }
}

registerPart('FamilyEmblemItem', FamilyEmblemItem);
registerPart('FamilyUpdateEmblemView', FamilyUpdateEmblemView);
