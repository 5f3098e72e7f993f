/*
 * Registers the tower's floor cell under the name its list uses.
 */
import { registerPart } from '#engine';
import { DemonFloorItem } from './DemonFloorItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    DemonFloorItem: DemonFloorItem;
  }
}

registerPart('DemonFloorItem', DemonFloorItem);
