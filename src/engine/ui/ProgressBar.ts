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
  private _minimum = 0;
  private _maximum = 100;
  private _value = 0;
  private _labelFunction: ((value: number, maximum: number) => string) | undefined;
  /** What the bar shows now, on its way to the value. */
  private readonly shown = { value: 0 };

  get value(): number {
    return this._value;
  }

  set value(value: number) {
    if (value === this._value) return;
    this._value = value;
    this.valueChanged();
  }

  get minimum(): number {
    return this._minimum;
  }

  set minimum(minimum: number) {
    this._minimum = minimum;
    this.show();
  }

  get maximum(): number {
    return this._maximum;
  }

  set maximum(maximum: number) {
    this._maximum = maximum;
    this.show();
  }

  /** Writes the text on the bar; without it the text is "value / maximum". */
  get labelFunction(): ((value: number, maximum: number) => string) | undefined {
    return this._labelFunction;
  }

  set labelFunction(fn: ((value: number, maximum: number) => string) | undefined) {
    this._labelFunction = fn;
    this.show();
  }

  override dispose(): void {
    Tween.removeTweens(this.shown);
    super.dispose();
  }

  protected override skinBuilt(): void {
    super.skinBuilt();
    this.show();
  }

  private valueChanged(): void {
    Tween.removeTweens(this.shown);
    if (this.slideDuration > 0 && this.stage) {
      Tween.get(this.shown, { onChange: this.show, receiver: this }).to(
        { value: this._value },
        this.slideDuration,
      );
    } else this.shown.value = this._value;
    this.show();
  }

  private show(): void {
    const { thumb, labelDisplay, _minimum: minimum, _maximum: maximum } = this;
    if (thumb) {
      const share = maximum > minimum ? (this.shown.value - minimum) / (maximum - minimum) : 0;
      thumb.percentWidth = Math.min(Math.max(share, 0), 1) * 100;
      thumb.visible = share > 0;
    }
    if (labelDisplay) {
      labelDisplay.text = this._labelFunction?.(this._value, maximum) ?? `${this._value} / ${maximum}`;
    }
  }
}
