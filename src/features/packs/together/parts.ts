/*
 * Registers the rows of the feast under the names its skins use, as soon as it is imported.
 */
import { registerPart } from '#engine';
import { ActivePackageItem } from './ActivePackageItem.ts';
import { AllTogetherGiftItem, AllTogetherGiftItemNew } from './AllTogetherGiftItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    ActivePackageItem: ActivePackageItem;
    AllTogetherGiftItem: AllTogetherGiftItem;
    AllTogetherGiftItemNew: AllTogetherGiftItemNew;
  }
}

registerPart('ActivePackageItem', ActivePackageItem);
registerPart('AllTogetherGiftItem', AllTogetherGiftItem);
// Adds nothing to its parent, but its own name gives it its own skin.
registerPart('AllTogetherGiftItemNew', AllTogetherGiftItemNew);
