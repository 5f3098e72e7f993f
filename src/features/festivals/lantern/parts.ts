/*
 * Registers the lantern's row as a part and adds its name to the engine's types.
 */
import { registerPart } from '#engine';
import { LotusLanternItem } from './LotusLanternItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    LotusLanternItem: LotusLanternItem;
  }
}

registerPart('LotusLanternItem', LotusLanternItem);
