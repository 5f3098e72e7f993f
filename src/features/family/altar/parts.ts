/*
 * Registers the two row renderers under the names that the skins use, for the type checker and at
 * run time.
 */
import { registerPart } from '#engine';
import { GiftItem } from './GiftItem.ts';
import { WeekAwardItem } from './WeekAwardItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    GiftItem: GiftItem;
    WeekAwardItem: WeekAwardItem;
  }
}

registerPart('GiftItem', GiftItem);
registerPart('WeekAwardItem', WeekAwardItem);
