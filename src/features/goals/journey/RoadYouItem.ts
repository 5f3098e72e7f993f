import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { cardValues, type RoadCard } from './cards.ts';

/** A card of the journey: a picture and a few words on one topic. */
export class RoadYouItem extends BaseItemRenderer<RoadCard | undefined> {
  declare bannerImg: ImageIcon;
  declare descLab: Label;

  override dataChanged(): void {
    const { data: card, initFinish } = this;
    if (!initFinish || !card) return;
    this.bannerImg.source = IconManager.getRoadYou(card.type);
    const values = cardValues(card);
    this.descLab.textFlow = parseMarkup(
      values ? Language.getString(`roadyou_${card.type}` as string, ...values) : '',
    );
  }
}
