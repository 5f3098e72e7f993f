import { App } from '#core/App';
import { type Group, Label, parseMarkup } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** Texts that pass from right to left, one after the other, again and again. */
export class CommonNoitceBar extends BaseUI {
  declare contentGroup: Group;
  private readonly noticeLab = new Label();
  private _contents: readonly string[] = [];
  private contentsIndex = 0;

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
    this.noticeLab.x -= App.enterFrame.steps;
    if (this.noticeLab.x >= -this.noticeLab.width) return;
    if (this.contentsIndex >= this._contents.length) this.contentsIndex = 0;
    this.noticeLab.textFlow = parseMarkup(this._contents[this.contentsIndex++]);
    this.noticeLab.x = this.width;
  }
}
