import { clock } from '../clock/index.ts';
import { type DisplayObject, Point, type Stage } from '../display/index.ts';

export interface PageInputOptions {
  text: string;
  multiline: boolean;
  /** 0: no limit. */
  maxChars: number;
  style: Partial<CSSStyleDeclaration>;
  onInput: (text: string) => void;
  /** The Enter key, but not the one that chooses a word in other scripts. */
  onEnter: () => void;
  onBlur: () => void;
}

/** Less of the page that is out of sight is a bar of the browser, not a keyboard. */
const KEYBOARD = 120;
/** Between the input and the keyboard. */
const GAP = 8;
/** A tap elsewhere ends the writing as it begins, and must itself end where it began: on the button that sends the words. */
const TAP = 500;

/** So far has the whole picture moved up for the input. */
let risen = 0;
let falling: number | undefined;
/** How wide the page was as the writing began. A keyboard leaves it so; only a phone that is turned changes it. */
let pageWidth: number | undefined;

/**
 * The page's own input, laid over an object of the stage while the player types: only it brings up the keyboard of a
 * phone, and knows selection, clipboard and the writing of other languages.
 */
export class PageInput {
  private readonly element: HTMLInputElement | HTMLTextAreaElement;
  private readonly options: PageInputOptions;

  constructor(
    private readonly object: DisplayObject,
    private readonly page: NonNullable<Stage['page']>,
    options: PageInputOptions,
  ) {
    this.options = options;
    const element = document.createElement(options.multiline ? 'textarea' : 'input');
    this.element = element;
    element.value = options.text;
    element.autocomplete = 'off';
    element.spellcheck = false;
    if (options.maxChars > 0) element.maxLength = options.maxChars;
    Object.assign(element.style, {
      position: 'fixed',
      left: '0',
      top: '0',
      transformOrigin: '0 0',
      boxSizing: 'border-box',
      margin: '0',
      padding: '0',
      border: 'none',
      outline: 'none',
      background: 'none',
      resize: 'none',
      ...options.style,
    });
    element.addEventListener('input', () => options.onInput(element.value));
    element.addEventListener('keydown', (event) => {
      const { key, isComposing } = event as KeyboardEvent;
      if (key === 'Enter' && !isComposing) options.onEnter();
    });
    element.addEventListener('blur', options.onBlur);
    document.body.append(element);
    clock.clearTimeout(falling);
    pageWidth ??= window.innerWidth;
    this.place();
    clock.onFrame(this.place, this);
    element.focus({ preventScroll: true });
    element.setSelectionRange(options.text.length, options.text.length);
  }

  set text(text: string) {
    // Writing the same text would move the caret.
    if (text !== this.element.value) this.element.value = text;
  }

  remove(): void {
    clock.offFrame(this.place, this);
    this.element.removeEventListener('blur', this.options.onBlur);
    this.element.remove();
    falling = clock.setTimeout(() => {
      this.rise(0);
      // The keyboard may still be there: without it the page is fitted anew by itself. One that stands upright was perhaps
      // fitted while it did, and then kept on its side by the next writing.
      if (pageWidth !== window.innerWidth || window.innerHeight > window.innerWidth) this.page.fit();
      pageWidth = undefined;
    }, TAP);
  }

  /** Follows the object, however it is moved, scaled or turned. */
  private place(): void {
    const { object, element } = this;
    if (!object.isVisible) {
      this.options.onBlur();
      return;
    }
    const [origin, right, down] = [this.toPage(0, 0), this.toPage(1, 0), this.toPage(0, 1)];
    const matrix = [
      right.x - origin.x,
      right.y - origin.y,
      down.x - origin.x,
      down.y - origin.y,
      origin.x,
      origin.y,
    ];
    const { style } = element;
    style.width = `${object.width}px`;
    style.height = `${object.height}px`;
    style.transform = `matrix(${matrix.join()})`;
    this.rise(this.hidden);
  }

  /**
   * How far the picture has to move up so that a phone's keyboard doesn't lie over the input. Most browsers bring it into
   * sight by themselves.
   */
  private get hidden(): number {
    const seen = window.visualViewport;
    if (!seen || document.documentElement.clientHeight - seen.height < KEYBOARD) return 0;
    const { bottom } = this.element.getBoundingClientRect();
    return Math.max(0, Math.ceil(risen + bottom + GAP - seen.offsetTop - seen.height));
  }

  private rise(way: number): void {
    if (way === risen) return;
    risen = way;
    // Its place is clear of the notch, and stays so.
    this.page.canvas.style.marginTop = `${-way}px`;
  }

  private toPage(x: number, y: number): Point {
    const point = this.object.localToGlobal(x, y);
    return this.page.toPage(point.x, point.y, new Point());
  }
}
