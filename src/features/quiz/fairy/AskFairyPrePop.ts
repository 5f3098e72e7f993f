/*
 * Shows the title of the current chapter and a preview of its goods. Both are read once on
 * opening, so a chapter that begins meanwhile shows at the next opening.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { Preview } from './rules.ts';

/** What can be found in the chapter. */
export class AskFairyPrePop extends PopUI {
  declare chapterLab: Label;
  declare goodsGroup: PreviewList;

  override initData(): void {
    const { lv } = App.askFairy;
    this.chapterLab.textFlow = parseMarkup(Language.getString(`askfairya${lv}`));
    this.goodsGroup.goods = TemplateManager.getPreviewGInfo(Preview.CHAPTER, lv);
  }
}
