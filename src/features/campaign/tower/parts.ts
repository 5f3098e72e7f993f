/*
 * Registers the two tower renderers under the names that the skins use, at run time and in the
 * engine's types.
 */
import { registerPart } from '#engine';
import { AnimalsTowerItem } from './AnimalsTowerItem.ts';
import { AnimalsTowerNode } from './AnimalsTowerNode.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    AnimalsTowerItem: AnimalsTowerItem;
    AnimalsTowerNode: AnimalsTowerNode;
  }
}

registerPart('AnimalsTowerItem', AnimalsTowerItem);
registerPart('AnimalsTowerNode', AnimalsTowerNode);
