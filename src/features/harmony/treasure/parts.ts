/*
 * Registers both item renderers under the names that the skins give as itemRenderer, and adds
 * these names to the engine's types.
 */
import { registerPart } from '#engine';
import { HmDrawTreasureItem } from './HmDrawTreasureItem.ts';
import { HmDTreasureItem } from './HmDTreasureItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    HmDrawTreasureItem: HmDrawTreasureItem;
    HmDTreasureItem: HmDTreasureItem;
  }
}

registerPart('HmDrawTreasureItem', HmDrawTreasureItem);
registerPart('HmDTreasureItem', HmDTreasureItem);
