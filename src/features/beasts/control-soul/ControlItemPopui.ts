/*
 * Hands the inherited popup the level and star growth of the pieces, and builds for one part the
 * scene with its name, its power and its large picture.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import type { Scene } from '#widgets/figure/SceneView';
import { PartPopup } from '../PartPopup.ts';
import { controlSoul } from './growth.ts';

/** A piece of a kite. */
export class ControlItemPopui extends PartPopup {
  protected override readonly growth = controlSoul.levels;
  protected override readonly stars = controlSoul.stars;

  /**
   * The name comes from the star template and stays undefined for a part without one.
   */
  protected override sceneOf(part: number): Scene {
    return {
      name: templateOf(controlSoul.stars, part)?.name,
      note: Language.getString('power_held'),
      value: App.controlSoulManager.partPower(part),
      relic: IconManager.getControlBig(part),
    };
  }
}
