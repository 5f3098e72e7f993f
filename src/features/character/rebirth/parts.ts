/*
 * Registers the condition row by name, so that skins can place it.
 */
import { registerPart } from '#engine';
import { RevolveLifeItem } from './RevolveLifeItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    RevolveLifeItem: RevolveLifeItem;
  }
}

registerPart('RevolveLifeItem', RevolveLifeItem);
