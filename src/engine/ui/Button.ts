import type { DisplayObject, Texture } from '../display/index.ts';
import { Events } from '../events/index.ts';
import { motion } from '../motion/index.ts';
import { Control } from './Control.ts';
import { Image } from './Image.ts';
import type { Label, TextNames } from './Label.ts';
import { theme } from './theme.ts';

/** The names of the game's button looks: `declare module '#engine/ui/Button' { interface ButtonKinds { primary: true } }`. */
export interface ButtonKinds {
  plain: true;
}
export type ButtonKind = keyof ButtonKinds;

const RELEASES = [Events.TOUCH_END, Events.TOUCH_RELEASE_OUTSIDE, Events.TOUCH_CANCEL] as const;

/** How far the icon reaches over the corner of a button whose skin has no place for it. */
const OVERHANG = 4;
/** Its size, whatever its picture has. */
const CORNER = 16;

/** Between a label that shrinks and the ends of a button whose width is given. */
const RIM = 8;

/** What a finger needs to hit something, each way. */
const FINGER = 40;

/** Something to tap. Its parts take no touch of their own, so a button that is switched off is off as a whole. */
export class Button extends Control<ButtonKind> {
  declare labelDisplay: Label | undefined;
  declare iconDisplay: Image | undefined;
  protected readonly lookName: string = 'Button';
  #label = '';
  #icon: Texture | string | null = null;
  #pressed = false;

  constructor() {
    super();
    this.touchChildren = false;
    this.addEventListener(Events.TOUCH_BEGIN, this.#press, this);
  }

  get label(): string {
    return this.#label;
  }

  set label(label: string) {
    this.#label = label;
    if (this.labelDisplay) this.labelDisplay.text = label;
  }

  /** Shows the game's text of that key. */
  set labelKey(key: keyof TextNames) {
    this.label = theme.textOf(key);
  }

  /** A small picture at the upper right corner, mostly the red dot that says "here is something to do". */
  get icon(): Texture | string | null {
    return this.#icon;
  }

  set icon(icon: Texture | string | null | undefined) {
    this.#icon = icon ?? null;
    this.#showIcon();
  }

  override partAdded(name: string, part: DisplayObject): void {
    super.partAdded(name, part);
    if (name === 'labelDisplay' && this.#label) (part as Label).text = this.#label;
  }

  protected override skinBuilt(): void {
    super.skinBuilt();
    this.#showIcon();
    const { labelDisplay: label, explicitWidth: width } = this;
    if (label?.shrinks && width !== undefined) label.maxWidth ??= width - 2 * RIM;
  }

  override getCurrentState(): string {
    return this.skinState ?? (!this.enabled ? 'disabled' : this.#pressed ? 'down' : 'up');
  }

  /** A small one takes the touch around it, too. */
  protected override takesTouchAt(x: number, y: number): boolean {
    const { width, height } = this;
    const isNear = (at: number, size: number) => Math.abs(at - size / 2) <= Math.max(size, FINGER) / 2;
    return this.hasSkin && Math.min(width, height) < FINGER && isNear(x, width) && isNear(y, height);
  }

  #showIcon(): void {
    if (!this.hasSkin) return;
    if (!this.iconDisplay && this.#icon) this.iconDisplay = this.addChild(cornerIcon());
    if (this.iconDisplay) this.iconDisplay.source = this.#icon;
  }

  #press(): void {
    this.#pressed = true;
    for (const type of RELEASES) this.addEventListener(type, this.#release, this);
    motion.give(this, true);
    this.invalidateState();
  }

  #release(): void {
    this.#pressed = false;
    for (const type of RELEASES) this.removeEventListener(type, this.#release, this);
    motion.give(this, false);
    this.invalidateState();
  }
}

function cornerIcon(): Image {
  const icon = new Image();
  icon.width = icon.height = CORNER;
  icon.right = icon.top = -OVERHANG;
  return icon;
}
