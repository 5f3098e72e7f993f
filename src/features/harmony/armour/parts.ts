/*
 * Registers both row classes under the names that the skins use as `itemRenderer`, and adds those
 * names to the typed kinds.
 */
import { registerPart } from '#engine';
import { HarmonyArmorRewardItem } from './HarmonyArmorRewardItem.ts';
import { HarmonyArmorStepItem } from './HarmonyArmorStepItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    HarmonyArmorStepItem: HarmonyArmorStepItem;
    HarmonyArmorRewardItem: HarmonyArmorRewardItem;
  }
}

registerPart('HarmonyArmorStepItem', HarmonyArmorStepItem);
registerPart('HarmonyArmorRewardItem', HarmonyArmorRewardItem);
