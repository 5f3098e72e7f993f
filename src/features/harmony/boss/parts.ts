/*
 * Registers two item classes by name as soon as it is imported, and declares the same names to the
 * type checker.
 */
import { registerPart } from '#engine';
import { HarmonyBossStageItem } from './HarmonyBossStageItem.ts';
import { HarmonyRollItem } from './HarmonyRollItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    HarmonyBossStageItem: HarmonyBossStageItem;
    HarmonyRollItem: HarmonyRollItem;
  }
}

registerPart('HarmonyBossStageItem', HarmonyBossStageItem);
registerPart('HarmonyRollItem', HarmonyRollItem);
