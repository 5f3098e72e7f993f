/*
 * Registers both renderers under the names that the skins use, and adds those names to PartKinds
 * for the compiler.
 */
import { registerPart } from '#engine';
import { HmDrawPreGoodsItem } from './HmDrawPreGoodsItem.ts';
import { HmDrawPrePopListItem } from './HmDrawPrePopListItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    HmDrawPreGoodsItem: HmDrawPreGoodsItem;
    HmDrawPrePopListItem: HmDrawPrePopListItem;
  }
}

registerPart('HmDrawPreGoodsItem', HmDrawPreGoodsItem);
registerPart('HmDrawPrePopListItem', HmDrawPrePopListItem);
