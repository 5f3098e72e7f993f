/*
 * Registers the points row under the name that the skin's `itemRenderer` uses.
 */
import { registerPart } from '#engine';
import { AdvanceRewardItem } from './AdvanceRewardItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    AdvanceRewardItem: AdvanceRewardItem;
  }
}

registerPart('AdvanceRewardItem', AdvanceRewardItem);
