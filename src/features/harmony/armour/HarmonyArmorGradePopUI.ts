import type { Growth } from '#core/growth/Growth';
import { armourGrades } from './growth.ts';
import { HarmonyArmorStepPopUI } from './HarmonyArmorStepPopUI.ts';

/** Tunes a piece of the armour. */
export class HarmonyArmorGradePopUI extends HarmonyArmorStepPopUI {
  protected override readonly growth = armourGrades as Growth;
}
