/*
 * Registers the two item renderers under the names that the skins give as itemRenderer, and types
 * those names.
 */
import { registerPart } from '#engine';
import { ShuraBossItem } from './ShuraBossItem.ts';
import { ShuraListItem } from './ShuraListItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    ShuraBossItem: ShuraBossItem;
    ShuraListItem: ShuraListItem;
  }
}

registerPart('ShuraBossItem', ShuraBossItem);
registerPart('ShuraListItem', ShuraListItem);
