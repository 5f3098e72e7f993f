/*
 * Shows one `Section` as a row: the title as plain text, the content as markup, so only the
 * content can carry tags.
 */
import { type Label, parseMarkup } from '#engine';
import { BaseItemRenderer } from '../../base/BaseItemRenderer.ts';
import type { Section } from './goodsKinds.ts';

/** A titled text among the details. */
export class SectionItem extends BaseItemRenderer<Section> {
  declare titleLab: Label;
  declare contentLab: Label;

  protected override draw(data: Section): void {
    this.titleLab.text = data.title;
    this.contentLab.textFlow = parseMarkup(data.content);
  }
}
