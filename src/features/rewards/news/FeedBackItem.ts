import { TemplateManager } from '#core/data/TemplateManager';
import { ComConst } from '#core/tables/ComConst';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Language } from '#core/text/Language';
import type { DisplayObject, Label, TextInput } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { HtmlUtil } from '#widgets/base/HtmlUtil';
import { showPart } from '#widgets/dialogs/showPart';

/** The question that asks for a few words only. */
const SHORT_QUESTION = 4;
const SHORT_ANSWER = 12;

/** A question, by its number, with a line for the name and room for the answer. */
export class FeedBackItem extends BaseItemRenderer<string | undefined> {
  declare title: Label;
  declare desc1: TextInput;
  declare desc2: TextInput;
  declare descBg2: DisplayObject;

  override dataChanged(): void {
    const { data, initFinish, isShort } = this;
    if (!initFinish || !data) return;
    const titles = TemplateManager.getConfigValue(ConfigConst.FEED_BACK).split(ComConst.SPL2);
    HtmlUtil.html2flow(this.title, titles[Number(data) - 1] ?? '');
    this.desc1.prompt = Language.getString(isShort ? 'feed_back_5' : 'feed_back_1');
    this.desc1.maxChars = isShort ? SHORT_ANSWER : 0;
    this.desc2.prompt = Language.getString('feed_back_2');
    showPart(this.descBg2, !isShort);
  }

  get isShort(): boolean {
    return Number(this.data) === SHORT_QUESTION;
  }

  get answer(): { name: string; desc: string } {
    return { name: this.desc1.text.trim(), desc: this.isShort ? '' : this.desc2.text.trim() };
  }
}
