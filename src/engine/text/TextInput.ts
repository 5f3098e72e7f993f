import type { TouchEvent } from '../display/index.ts';
import { Events } from '../events/index.ts';
import type { TextNames } from '../ui/Label.ts';
import { theme } from '../ui/theme.ts';
import { LINE_HEIGHT } from './fonts.ts';
import { PageInput } from './PageInput.ts';
import { cssColor } from './paintText.ts';
import { TextField } from './TextField.ts';
import type { TextRun } from './TextRun.ts';

/** A text that the player writes. Raises FOCUS_IN, FOCUS_OUT, ENTER, and CHANGE for what the player does, not for code. */
export class TextInput extends TextField {
  /** 0: no limit. */
  maxChars = 0;

  private _prompt = '';
  private _promptColor = 0x9fb0bd;
  private _multiline = false;
  private _editable = true;
  private _focused = false;
  /** Only in a browser, while focused. */
  private pageInput: PageInput | null = null;

  constructor() {
    super();
    this.maxLines = 1;
    this.verticalAlign = 'middle';
    this.addEventListener(Events.TOUCH_TAP, this.focus, this);
  }

  override get text(): string {
    return super.text;
  }

  override set text(text: string) {
    super.text = text;
    if (this.pageInput) this.pageInput.text = this.text;
  }

  /** Shown while there is no text. */
  get prompt(): string {
    return this._prompt;
  }

  set prompt(prompt: string) {
    this._prompt = prompt;
    this.refresh();
  }

  /** Shows the game's text of that key as the prompt. */
  set promptKey(key: keyof TextNames) {
    this.prompt = theme.textOf(key);
  }

  get promptColor(): number {
    return this._promptColor;
  }

  set promptColor(color: number) {
    this._promptColor = color;
    this.refresh();
  }

  get multiline(): boolean {
    return this._multiline;
  }

  set multiline(multiline: boolean) {
    this._multiline = multiline;
    this.maxLines = multiline ? 0 : 1;
    this.verticalAlign = multiline ? 'top' : 'middle';
  }

  /** Off: only code can change the text. */
  get editable(): boolean {
    return this._editable;
  }

  set editable(editable: boolean) {
    this._editable = editable;
    if (!editable) this.blur();
  }

  get focused(): boolean {
    return this._focused;
  }

  focus(): void {
    const { stage } = this;
    if (this._focused || !this._editable || !stage || !this.isVisible) return;
    this._focused = true;
    stage.addEventListener(Events.TOUCH_BEGIN, this.touched, this, true);
    if (stage.page) {
      this.pageInput = new PageInput(this, stage.page, {
        text: this.text,
        multiline: this._multiline,
        maxChars: this.maxChars,
        style: {
          font: this.cssFont,
          lineHeight: `calc(${LINE_HEIGHT}em + ${this.lineSpacing}px)`,
          color: cssColor(this.textColor),
          textAlign: this.textAlign,
        },
        onInput: (text) => this.changeTo(text),
        onEnter: () => this.dispatch(Events.ENTER),
        onBlur: () => this.blur(),
      });
      this.redraw();
    }
    this.dispatch(Events.FOCUS_IN);
  }

  blur(): void {
    if (!this._focused) return;
    this._focused = false;
    this.stage?.removeEventListener(Events.TOUCH_BEGIN, this.touched, this, true);
    this.pageInput?.remove();
    this.pageInput = null;
    this.redraw();
    this.dispatch(Events.FOCUS_OUT);
  }

  /** Writes as a player does: taps the field and types sign by sign, as far as there is room. */
  type(text: string): void {
    this.focus();
    for (const sign of text) {
      if (!this._focused || (this.maxChars > 0 && this.text.length + sign.length > this.maxChars)) return;
      this.changeTo(this.text + sign);
    }
  }

  protected override get shownRuns(): TextRun[] {
    return this.text ? super.shownRuns : [{ text: this._prompt, color: this._promptColor }];
  }

  /** What has no room is seen once the player writes there. */
  protected override get lineLimit(): number {
    if (!this._multiline || this.givenHeight === undefined) return this.maxLines;
    return Math.max(1, Math.floor(this.givenHeight / (this.drawnSize * LINE_HEIGHT + this.lineSpacing)));
  }

  /** The page shows the text while it is being written. */
  override get area(): TextField['area'] {
    return this.pageInput && this.text ? { x: 0, y: 0, width: 0, height: 0 } : super.area;
  }

  protected override onRemovedFromStage(): void {
    this.blur();
    super.onRemovedFromStage();
  }

  private changeTo(text: string): void {
    if (text === this.text) return;
    this.text = text;
    this.dispatch(Events.CHANGE);
  }

  /** A touch anywhere else ends the writing, also where the page itself keeps the focus. */
  private touched({ target }: TouchEvent): void {
    if (target !== this) this.blur();
  }
}
