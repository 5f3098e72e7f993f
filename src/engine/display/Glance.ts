import type { DisplayObject } from './DisplayObject.ts';
import { picture } from './picture.ts';

/** Those that look other than they are. */
const active = new Set<Glance>();

/**
 * How an object looks for the moment, apart from where it is: moved by so many pixels, grown about its middle, faded.
 * It counts for the drawn picture alone. Layouts, touches and whoever reads the object's own values know nothing of it,
 * so nothing ever waits for a movement, nor sticks when one breaks off. `Tween.get(object.glance).to({ scale: 1 }, 160)`
 */
export class Glance {
  #x = 0;
  #y = 0;
  #scale = 1;
  #alpha = 1;
  /** How opaque the last picture showed the owner. */
  #drawnAlpha = Number.NaN;

  constructor(private readonly owner: DisplayObject) {}

  /** Before the next picture is drawn. Answers what takes it back, so that the objects stay as they are. */
  static apply(): () => void {
    const undo = [...active].map((glance) => glance.#apply());
    return () => {
      for (const restore of undo) restore();
    };
  }

  /** Movements end with their object. */
  get disposed(): boolean {
    return this.owner.disposed;
  }

  get x(): number {
    return this.#x;
  }

  set x(x: number) {
    this.#x = x;
    this.#changed();
  }

  get y(): number {
    return this.#y;
  }

  set y(y: number) {
    this.#y = y;
    this.#changed();
  }

  get scale(): number {
    return this.#scale;
  }

  set scale(scale: number) {
    this.#scale = scale;
    this.#changed();
  }

  get alpha(): number {
    return this.#alpha;
  }

  set alpha(alpha: number) {
    this.#alpha = alpha;
    this.#changed();
  }

  #changed(): void {
    picture.changed = true;
    if (active.has(this) || this.#isAtRest) return;
    this.#drawnAlpha = Number.NaN;
    active.add(this);
  }

  get #isAtRest(): boolean {
    return !this.#isMoved && this.#alpha === 1;
  }

  get #isMoved(): boolean {
    return this.#x !== 0 || this.#y !== 0 || this.#scale !== 1;
  }

  #apply(): () => void {
    const { owner } = this;
    if (owner.disposed || this.#isAtRest) active.delete(this);
    if (!owner.stage) return () => {};
    const putBack = this.#isMoved ? this.#move() : undefined;
    const { node } = owner;
    const { alpha } = node;
    // PixiJS compares with what it has drawn: all that lies in a bar is only counted anew while that fades.
    node.localAlpha = this.#drawnAlpha;
    node.alpha = this.#drawnAlpha = alpha * this.#alpha;
    return () => {
      putBack?.();
      node.localAlpha = alpha;
    };
  }

  #move(): () => void {
    const { node, outerX, outerY, outerWidth, outerHeight } = this.owner;
    const { x, y } = node.position;
    const { x: scaleX, y: scaleY } = node.scale;
    const scale = this.#scale;
    const [middleX, middleY] = [outerX + outerWidth / 2, outerY + outerHeight / 2];
    node.position.set(middleX + (x - middleX) * scale + this.#x, middleY + (y - middleY) * scale + this.#y);
    node.scale.set(scaleX * scale, scaleY * scale);
    return () => {
      node.position.set(x, y);
      node.scale.set(scaleX, scaleY);
    };
  }
}
