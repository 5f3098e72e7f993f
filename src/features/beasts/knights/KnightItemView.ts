/*
 * Fits the general popup for star cards to knights by naming their two growths and supplying scene
 * and description. Raising itself is left to StarCardPopup.
 */
import { App } from '#core/App';
import { attributesAt, templateOf } from '#core/growth/attributes';
import { Language } from '#core/text/Language';
import type { Scene } from '#widgets/figure/SceneView';
import { StarCardPopup } from '#widgets/growth/sets/StarCardPopup';
import { figureOf } from './cards.ts';
import { knightLevels, knightStars } from './growth.ts';

/** A knight: called, and raised in level and stars. */
export class KnightItemView extends StarCardPopup {
  protected override readonly growth = knightLevels;
  protected override readonly stars = knightStars;

  /**
   * The power from the player's record goes first, even if it is 0. Without an entry the p1 of
   * level 1 stands in as a preview, and 0 if that is lacking too.
   */
  protected override sceneOf(knight: number, level: number): Scene {
    return {
      name: templateOf(knightLevels, knight)?.name,
      note: Language.getString(level ? 'power_held' : 'power_preview'),
      value: App.knight.knightInfos[`cap_${knight}`] ?? attributesAt(knightLevels, knight, 1)?.p1 ?? 0,
      figure: figureOf(knight),
    };
  }

  protected override noteOn(knight: number): string {
    return templateOf(knightLevels, knight)?.desc ?? '';
  }
}
