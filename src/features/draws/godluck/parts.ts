/*
 * Registers the reward row under the name that the skin's list uses.
 */
import { registerPart } from '#engine';
import { GodLuckScoreItem } from './GodLuckCountPopUi.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    GodLuckScoreItem: GodLuckScoreItem;
  }
}

registerPart('GodLuckScoreItem', GodLuckScoreItem);
