/*
 * Sets up the popup that adds a star to a cloak. `RaisePopup` works on the growth named here, and
 * this class supplies how a star count is written and how the cloak looks at a given count.
 */
import { App } from '#core/App';
import { attributesAt } from '#core/growth/attributes';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import type { Scene } from '#widgets/figure/SceneView';
import { RaisePopup } from '#widgets/growth/RaisePopup';
import { cloakStars } from './growth.ts';

/** Gives a cloak one more star. */
export class LordOfRingStarVew extends RaisePopup {
  protected override readonly growth = cloakStars;
  protected override readonly style = {
    lines: 3,
    grade: (stars: number) => `★${stars}`,
  };

  /**
   * The count is handed in and not read from the manager, so a cloak can be drawn at stars it
   * doesn't have yet. Only the power depends on it; name and picture stay the same.
   */
  protected override sceneOf(cloak: number, stars: number): Scene {
    const { name, cost } = App.lordOfRingManager.getStarTemp(cloak) ?? {};
    return {
      name,
      note: Language.getString('power_held'),
      value: attributesAt(cloakStars, cloak, stars)?.p1 ?? 0,
      relic: IconManager.getGoodsBigIconURL(Number(cost)),
    };
  }
}
