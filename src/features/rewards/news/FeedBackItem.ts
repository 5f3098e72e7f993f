import { TemplateManager } from '#core/data/TemplateManager';
import { ComConst } from '#core/tables/ComConst';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Label, type List, type TextInput } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { HtmlUtil } from '#widgets/base/HtmlUtil';
import { showPart } from '#widgets/dialogs/showPart';

/** The question that asks for a few words only. */
const SHORT_QUESTION = 4;
const SHORT_ANSWER = 12;

/** A question, by its number, with room for the answer. Under the last one there is a line for the name. */
export class FeedBackItem extends BaseItemRenderer<string | undefined> {
  declare title: Label;
  declare desc1: TextInput;
  declare desc2: TextInput;
  declare descBg1: DisplayObject;
  declare descBg2: DisplayObject;

  override initEvent(): void {
    // Only in its list it knows whether it is the last one.
    this.addEventListener(Events.ADDED_TO_STAGE, this.dataChanged, this);
  }

  override dataChanged(): void {
    const { data, initFinish, isShort } = this;
    if (!initFinish || !data) return;
    const titles = TemplateManager.getConfigValue(ConfigConst.FEED_BACK).split(ComConst.SPL2);
    HtmlUtil.html2flow(this.title, titles[Number(data) - 1] ?? '');
    this.desc1.prompt = Language.getString(isShort ? 'feed_back_5' : 'feed_back_1');
    this.desc1.maxChars = isShort ? SHORT_ANSWER : 0;
    this.desc2.prompt = Language.getString('feed_back_2');
    showPart(this.descBg2, !isShort);
    showPart(this.descBg1, isShort || this.asksName);
  }

  /** Of the long questions only the last one does. */
  get asksName(): boolean {
    const { source = [] } = ((this.parent as List | null)?.dataProvider ?? {}) as { source?: string[] };
    return source.findLastIndex((question) => Number(question) !== SHORT_QUESTION) === this.itemIndex;
  }

  get isShort(): boolean {
    return Number(this.data) === SHORT_QUESTION;
  }

  get answer(): { name: string; desc: string } {
    return { name: this.desc1.text.trim(), desc: this.isShort ? '' : this.desc2.text.trim() };
  }
}
