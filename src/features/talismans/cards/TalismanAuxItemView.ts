/*
 * Fills a popup for one helping talisman with its scene and its note, both read from the card's
 * template. Levels and stars come from the two growths named here, which the inherited popup works
 * with.
 */
import { attributesAt, templateOf } from '#core/growth/attributes';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import type { Scene } from '#widgets/figure/SceneView';
import { StarCardPopup } from '#widgets/growth/sets/StarCardPopup';
import { cardLevels, cardStars } from './growth.ts';

/** A talisman that helps: activated, and raised in level and stars. */
export class TalismanAuxItemView extends StarCardPopup {
  protected override readonly growth = cardLevels;
  protected override readonly stars = cardStars;

  /**
   * A card that is not held yet (level 0) shows what level 1 would give, under the preview note; a
   * card at level 7 shows its own value.
   */
  protected override sceneOf(card: number, level: number): Scene {
    const { tid = 0, name } = templateOf(cardLevels, card) ?? {};
    return {
      name,
      note: Language.getString(level ? 'power_held' : 'power_preview'),
      value: attributesAt(cardLevels, card, Math.max(level, 1))?.p1 ?? 0,
      relic: IconManager.getTalismanAuxHeadIconByTid(tid),
    };
  }

  protected override noteOn(card: number): string {
    return templateOf(cardLevels, card)?.desc ?? '';
  }
}
