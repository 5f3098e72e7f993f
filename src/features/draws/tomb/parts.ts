/*
 * Registers the row of the chances list under the name that its `itemRenderer` uses.
 */
import { registerPart } from '#engine';
import { TreasureTombRatioItem } from './TreasureTombRatioPopUi.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    TreasureTombRatioItem: TreasureTombRatioItem;
  }
}

registerPart('TreasureTombRatioItem', TreasureTombRatioItem);
