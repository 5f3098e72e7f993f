/*
 * Registers the two list items under the names that the skins give as `itemRenderer`; importing it
 * is enough.
 */
import { registerPart } from '#engine';
import { CallGodItem } from './CallGodItem.ts';
import { SealOfGodsItem } from './SealOfGodsItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    CallGodItem: CallGodItem;
    SealOfGodsItem: SealOfGodsItem;
  }
}

registerPart('CallGodItem', CallGodItem);
registerPart('SealOfGodsItem', SealOfGodsItem);
