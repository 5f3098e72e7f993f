/*
 * Makes one component known by name to the engine and the compiler.
 */
import { registerPart } from '#engine';
import { LuckyRewarcdItem } from './LuckyRewarcdItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    LuckyRewarcdItem: LuckyRewarcdItem;
  }
}

registerPart('LuckyRewarcdItem', LuckyRewarcdItem);
