/*
 * Describes a piece for the raising popup it extends, from the piece's template and its current
 * grade. The growth is the only thing a subclass needs to replace.
 */
import { attributesAt, templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import type { Scene } from '#widgets/figure/SceneView';
import { noteOf } from '#widgets/growth/looks/figureOf';
import { RaisePopup } from '#widgets/growth/RaisePopup';
import { armourSteps } from './growth.ts';

/** Forges a piece of the armour, and makes it finer. */
export class HarmonyArmorStepPopUI extends RaisePopup {
  /**
   * Typed as the general `Growth`, so that the grade popup can put another one in its place.
   */
  protected override readonly growth: Growth = armourSteps as Growth;

  /**
   * An unforged piece has grade 0, so the value is read at grade 1 and shows what forging would
   * bring.
   */
  protected override sceneOf(piece: number, grade: number): Scene {
    const { name, p5 } = templateOf(this.growth, piece) ?? {};
    return {
      name,
      note: noteOf(grade),
      value: attributesAt(this.growth, piece, Math.max(grade, 1))?.p1 ?? 0,
      relic: String(p5),
    };
  }
}
