/*
 * Gives the general raise popup what is particular to a light: its growth, its scene and its note.
 * The light is handed around as its part number, and the templates found by that number supply the
 * texts and the picture.
 */
import { App } from '#core/App';
import { attributesAt, templateOf } from '#core/growth/attributes';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import type { Scene } from '#widgets/figure/SceneView';
import { RaisePopup } from '#widgets/growth/RaisePopup';
import { hallowLights } from './growth.ts';

/** Lights one of the four lights of a hallow, and makes it brighter. */
export class HallowLightPopup extends RaisePopup {
  protected override readonly growth = hallowLights;

  /**
   * At level 0 the value is that of level 1, so an unlit light previews what lighting it brings;
   * at level 3 it is that of level 3.
   */
  protected override sceneOf(light: number, level: number): Scene {
    const { tid = 0, name } = App.hallows.getPartHallowsTemp(light) ?? {};
    return {
      name,
      note: Language.getString(level ? 'power_held' : 'power_preview'),
      value: attributesAt(hallowLights, light, Math.max(level, 1))?.p1 ?? 0,
      relic: IconManager.getHallow(tid),
    };
  }

  protected override noteOn(light: number): string {
    return templateOf(hallowLights, light)?.desc ?? '';
  }
}
