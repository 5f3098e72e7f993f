import { clock } from '../clock/index.ts';
import { type DisplayObject, Point, type Stage } from '../display/index.ts';

export interface PageInputOptions {
  text: string;
  multiline: boolean;
  /** 0: no limit. */
  maxChars: number;
  style: Partial<CSSStyleDeclaration>;
  onInput: (text: string) => void;
  onBlur: () => void;
}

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
    element.addEventListener('blur', options.onBlur);
    document.body.append(element);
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
  }

  private toPage(x: number, y: number): Point {
    const point = this.object.localToGlobal(x, y);
    return this.page.toPage(point.x, point.y, new Point());
  }
}
