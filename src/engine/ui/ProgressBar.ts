import type { DisplayObject } from '../display/index.ts';
import { Tween } from '../tween/index.ts';
import { Control } from './Control.ts';
import type { Label } from './Label.ts';

/** The names of the game's bars: `declare module '#engine/ui/ProgressBar' { interface BarKinds { life: true } }`. */
export interface BarKinds {
  plain: true;
}

/** Shows a value between two bounds. The skin's `thumb` gets its share of the room that its parent has. */
export class ProgressBar extends Control<keyof BarKinds> {
  declare thumb: DisplayObject | undefined;
  declare labelDisplay: Label | undefined;
  protected readonly lookName = 'ProgressBar';
  /** How long the bar takes to slide to a new value, in ms. */
  slideDuration = 0;
  #minimum = 0;
  #maximum = 100;
  #value = 0;
  #labelFunction: ((value: number, maximum: number) => string) | undefined;
  /** What the bar shows now, on its way to the value. */
  readonly #shown = { value: 0 };

  get value(): number {
    return this.#value;
  }

  set value(value: number) {
    if (value === this.#value) return;
    this.#value = value;
    this.#valueChanged();
  }

  get minimum(): number {
    return this.#minimum;
  }

  set minimum(minimum: number) {
    this.#minimum = minimum;
    this.#show();
  }

  get maximum(): number {
    return this.#maximum;
  }

  set maximum(maximum: number) {
    this.#maximum = maximum;
    this.#show();
  }

  /** Writes the text on the bar; without it the text is "value / maximum". */
  get labelFunction(): ((value: number, maximum: number) => string) | undefined {
    return this.#labelFunction;
  }

  set labelFunction(fn: ((value: number, maximum: number) => string) | undefined) {
    this.#labelFunction = fn;
    this.#show();
  }

  override dispose(): void {
    Tween.removeTweens(this.#shown);
    super.dispose();
  }

  protected override skinBuilt(): void {
    super.skinBuilt();
    this.#show();
  }

  #valueChanged(): void {
    Tween.removeTweens(this.#shown);
    if (this.slideDuration > 0 && this.stage) {
      Tween.get(this.#shown, { onChange: this.#show, receiver: this }).to(
        { value: this.#value },
        this.slideDuration,
      );
    } else this.#shown.value = this.#value;
    this.#show();
  }

  #show(): void {
    const { thumb, labelDisplay, minimum, maximum } = this;
    if (thumb) {
      const share = maximum > minimum ? (this.#shown.value - minimum) / (maximum - minimum) : 0;
      thumb.percentWidth = Math.min(Math.max(share, 0), 1) * 100;
      thumb.visible = share > 0;
    }
    if (labelDisplay) {
      labelDisplay.text = this.#labelFunction?.(this.#value, maximum) ?? `${this.#value} / ${maximum}`;
    }
  }
}
