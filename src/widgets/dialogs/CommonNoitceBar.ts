import { App } from '#core/App';
import { type Group, Label, parseMarkup } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** Sixtieths of a second for which a text that fits stands still to be read. */
const REST = 120;

/** Texts that pass from right to left, one after the other, again and again. A single one that fits stays. */
export class CommonNoitceBar extends BaseUI {
  declare contentGroup: Group;
  private readonly noticeLab = new Label();
  private _contents: readonly string[] = [];
  private contentsIndex = 0;
  private shown = '';
  private rested = 0;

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
    const isArriving = line.width > 0 && line.width <= width && line.x >= 0 && line.x <= steps;
    if (isArriving && this.isRead(steps)) {
      line.x = 0;
      return;
    }
    line.x -= steps;
    if (line.x >= -line.width) return;
    if (this.contentsIndex >= this._contents.length) this.contentsIndex = 0;
    this.shown = this._contents[this.contentsIndex++];
    this.rested = 0;
    line.textFlow = parseMarkup(this.shown);
    line.x = width;
  }

  private isRead(steps: number): boolean {
    this.rested += steps;
    const isAlone = this._contents.length === 1 && this._contents[0] === this.shown;
    return isAlone || this.rested < REST;
  }
}
