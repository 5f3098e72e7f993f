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
    if (this.#x || this.#y || this.#scale !== 1 || this.#alpha !== 1) active.add(this);
    else active.delete(this);
  }

  #apply(): () => void {
    const { owner } = this;
    if (owner.disposed) active.delete(this);
    if (!owner.stage) return () => {};
    const { node } = owner;
    const { x, y } = node.position;
    const { x: scaleX, y: scaleY } = node.scale;
    const { alpha } = node;
    const scale = this.#scale;
    const [middleX, middleY] = [owner.outerX + owner.outerWidth / 2, owner.outerY + owner.outerHeight / 2];
    node.position.set(middleX + (x - middleX) * scale + this.#x, middleY + (y - middleY) * scale + this.#y);
    node.scale.set(scaleX * scale, scaleY * scale);
    node.alpha = alpha * this.#alpha;
    return () => {
      node.position.set(x, y);
      node.scale.set(scaleX, scaleY);
      node.alpha = alpha;
    };
  }
}
