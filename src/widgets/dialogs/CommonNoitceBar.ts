import { App } from '#core/App';
import { type Group, Label, parseMarkup } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** Sixtieths of a second for which a text that fits stands still, and in which it comes and goes. */
const REST = 240;
const FADE = 15;

/**
 * Texts that come one after the other, again and again. Long ones pass from right to left; those that fit stand still, and a
 * single one of these stays.
 */
export class CommonNoitceBar extends BaseUI {
  declare contentGroup: Group;
  private readonly noticeLab = new Label();
  private _contents: readonly string[] = [];
  private contentsIndex = 0;
  private shown = '';
  private age = 0;

  /** Texts with markup. The one on its way passes before the first of them comes. */
  set contents(texts: readonly string[]) {
    this._contents = texts;
    this.contentsIndex = 0;
  }

  override initView(): void {
    this.noticeLab.size = 18;
    this.noticeLab.textColor = 0xebe6d5;
    this.contentGroup.addChild(this.noticeLab);
  }

  override initEvent(): void {
    App.enterFrame.registeEnterFrame(this.__enterFrameHandler, this);
  }

  override removeEvent(): void {
    App.enterFrame.unRegisteEnterFrame(this.__enterFrameHandler, this);
  }

  private __enterFrameHandler(): void {
    if (!this._contents.length) return;
    const { noticeLab: line, width } = this;
    const { steps } = App.enterFrame;
    this.age += steps;
    if (line.width > 0 && line.width <= width) {
      const left = this.isAlone ? FADE : REST - this.age;
      line.x = 0;
      line.alpha = Math.min(1, this.age / FADE, Math.max(0, left / FADE));
      if (left > 0) return;
    } else {
      line.x -= steps;
      line.alpha = 1;
      if (line.x >= -line.width) return;
    }
    if (this.contentsIndex >= this._contents.length) this.contentsIndex = 0;
    this.shown = this._contents[this.contentsIndex++];
    this.age = 0;
    line.textFlow = parseMarkup(this.shown);
    line.x = width;
  }

  private get isAlone(): boolean {
    return this._contents.length === 1 && this._contents[0] === this.shown;
  }
}
