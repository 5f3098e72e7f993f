import { Language } from '#core/text/Language';
import type { Image, Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { PrivilegeCard } from './cards.ts';

/** The picture of a card, in the colour of its quality. */
export class CardFace extends BaseUI {
  declare relicImg: Image;
  declare nameLab: Label;

  show({ name, relic, quality }: PrivilegeCard): void {
    this.completeSkin();
    this.skinState = `quality${quality}`;
    this.relicImg.source = `relic/${relic}.png`;
    this.nameLab.text = Language.getString(name);
  }
}
