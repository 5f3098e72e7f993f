import { App } from '#core/App';
import { Bitmap, Container, now, type Texture } from '#engine';
import type { Room } from './DamagePlaces.ts';
import type { DamageSheet } from './DamageSheet.ts';

const START_SCALE = 0.74;

/** A number over somebody's head. Its kinds say how it moves, and end it. */
export abstract class DamageView extends Container {
  protected startTime = 0;
  protected _enterFrame = 0;
  protected startX = 0;
  protected startY = 0;
  /** Whatever the caller had to say beside a number. */
  protected data: unknown;
  /** The digits in use come first; the others wait for a longer number. */
  private readonly digits: Bitmap[] = [];
  private count = 0;
  /** How far the digits reach. Nobody asks the engine for it, which would watch the size from then on. */
  private reach = 0;
  private high = 0;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  /** What it covers while it rests. */
  get room(): Room {
    return { width: this.reach, height: this.high };
  }

  /** Where a crowd of numbers leaves no room it does not show at all. */
  get isQuiet(): boolean {
    return false;
  }

  /** One more picture to the right of the others; `overlap` is what the outlines of two neighbours share. */
  addDigit(texture: Texture, { overlap, density }: Pick<DamageSheet, 'overlap' | 'density'>): void {
    const digit = this.digits[this.count] ?? this.addChild(new Bitmap());
    this.digits[this.count++] = digit;
    digit.texture = texture;
    digit.scaleX = digit.scaleY = 1 / density;
    this.high = texture.height / density;
    digit.x = this.count > 1 ? this.reach - overlap : 0;
    digit.y = -this.high / 2;
    this.reach = digit.x + texture.width / density;
  }

  start(x: number, y: number, data?: unknown): void {
    this.startTime = now();
    this._enterFrame = 0;
    this.x = this.startX = x;
    this.y = this.startY = y;
    this.data = typeof data === 'number' ? undefined : data;
    this.alpha = 1;
    this.size = START_SCALE;
    const half = Math.trunc(this.reach / 2);
    // The pictures stay for the whole run, so those of the last number need not be let go.
    for (const [i, digit] of this.digits.entries()) {
      digit.visible = i < this.count;
      digit.x -= half;
    }
    this.initPos();
    App.avatarLayer.registerDamage(this);
  }

  abstract update(): void;

  /** Both scales at once. */
  get size(): number {
    return this.scaleX;
  }

  set size(scale: number) {
    this.scaleX = this.scaleY = scale;
  }

  recycle(): void {
    App.avatarLayer.unregisterDamage(this);
    this.removeFromParent();
    this._enterFrame = this.count = this.reach = 0;
    this.alpha = this.size = 1;
    this.data = undefined;
  }

  override dispose(): void {
    if (this.disposed) return;
    this.recycle();
    super.dispose();
  }

  /** For kinds that start otherwise. */
  protected initPos(): void {}
}
