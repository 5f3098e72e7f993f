/*
 * Registers `DarkShadowAreaItem` by name on import, and adds its type to `PartKinds`.
 */
import { registerPart } from '#engine';
import { DarkShadowAreaItem } from './DarkShadowAreaItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    DarkShadowAreaItem: DarkShadowAreaItem;
  }
}

registerPart('DarkShadowAreaItem', DarkShadowAreaItem);
