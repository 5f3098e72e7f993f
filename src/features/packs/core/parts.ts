/*
 * Registers the row renderer, so that skins can name it.
 */
import { registerPart } from '#engine';
import { PacksBagItem } from './PacksBagItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    PacksBagItem: PacksBagItem;
  }
}

registerPart('PacksBagItem', PacksBagItem);
