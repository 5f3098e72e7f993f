import { type Label, parseMarkup } from '#engine';
import { BaseItemRenderer } from '../../base/BaseItemRenderer.ts';
import type { Section } from './goodsKinds.ts';

/** A titled text among the details. */
export class SectionItem extends BaseItemRenderer<Section> {
  declare titleLab: Label;
  declare contentLab: Label;

  override dataChanged(): void {
    if (!this.initFinish || !this.data) return;
    this.titleLab.text = this.data.title;
    this.contentLab.textFlow = parseMarkup(this.data.content);
  }
}
