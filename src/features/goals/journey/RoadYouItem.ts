/*
 * Draws one card of the journey: the picture follows from its topic, and the words come from the
 * text `roadyou_` plus the topic, filled with what `cardValues` picks.
 */
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { cardValues, type RoadCard } from './cards.ts';

/** A card of the journey: a picture and a few words on one topic. */
export class RoadYouItem extends BaseItemRenderer<RoadCard> {
  declare bannerImg: ImageIcon;
  declare descLab: Label;

  protected override draw(card: RoadCard): void {
    this.bannerImg.source = IconManager.getRoadYou(card.type);
    const values = cardValues(card);
    // An unknown topic gives no values and clears the label, so words of a former card don't stay.
    // An empty list of values still counts as known: `over` shows its text that way.
    this.descLab.textFlow = values ? Language.getFlow(`roadyou_${card.type}` as TextKey, ...values) : [];
  }
}
