/*
 * Registers both row classes under the names by which the skins ask for them as `itemRenderer`;
 * importing it is enough.
 */
import { registerPart } from '#engine';
import { ValentinesRewardItem } from './ValentinesRewardItem.ts';
import { ValentinesSortItem } from './ValentinesSortItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    ValentinesRewardItem: ValentinesRewardItem;
    ValentinesSortItem: ValentinesSortItem;
  }
}

registerPart('ValentinesRewardItem', ValentinesRewardItem);
registerPart('ValentinesSortItem', ValentinesSortItem);
