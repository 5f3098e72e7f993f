/*
 * Registers the two item classes under the names that the skins use, with matching types merged
 * into PartKinds.
 */
import { registerPart } from '#engine';
import { DirectBtn } from './DirectBtn.ts';
import { DirectCrashItem } from './DirectCrashItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    DirectBtn: DirectBtn;
    DirectCrashItem: DirectCrashItem;
  }
}

registerPart('DirectBtn', DirectBtn);
registerPart('DirectCrashItem', DirectCrashItem);
