import { Bitmap, Rect, Texture } from '../display/index.ts';
import { Events } from '../events/index.ts';
import { resources } from '../resources/index.ts';

type RectLike = Pick<Rect, 'x' | 'y' | 'width' | 'height'>;

/** Those whose picture could not be had. */
const without = new Set<Image>();

/** A picture by texture, by sheet key ("core_json.close_png") or by address. Raises COMPLETE when it shows, or ERROR. */
export class Image extends Bitmap {
  #source: Texture | string | null = null;
  /** The address that this image holds in the resources. */
  #heldUrl: string | null = null;

  get source(): Texture | string | null {
    return this.#source;
  }

  set source(source: Texture | string | null | undefined) {
    const next = source || null;
    if (next === this.#source) return;
    without.delete(this);
    this.#source = next;
    this.#release();
    // An old picture under a new name would be a lie; what is loaded comes back before anything is drawn.
    this.texture = next instanceof Texture ? next : null;
    if (typeof next !== 'string') return;
    if (resources.has(next) || !next.includes('/')) resources.getAsync<Texture>(next, this.#arrived, this);
    else {
      this.#heldUrl = next;
      resources.loadUrl<Texture>(next, this.#arrived, this, 'image');
    }
  }

  /** Once there is a connection again, what was given up without one may be there. */
  static askAgain(): void {
    for (const image of [...without]) {
      const { source } = image;
      image.source = null;
      image.source = source;
    }
  }

  override get nineSlice(): Rect | null {
    return super.nineSlice;
  }

  override set nineSlice(inner: RectLike | null | undefined) {
    super.nineSlice = inner ? new Rect(inner.x, inner.y, inner.width, inner.height) : null;
  }

  override dispose(): void {
    if (this.disposed) return;
    this.source = null;
    super.dispose();
  }

  #arrived(texture: Texture | undefined, source: string): void {
    if (source !== this.#source) return;
    if (!(texture instanceof Texture)) {
      without.add(this);
      this.dispatch(Events.ERROR, source);
      return;
    }
    this.texture = texture;
    this.dispatch(Events.COMPLETE, source);
  }

  #release(): void {
    if (this.#heldUrl) resources.destroy(this.#heldUrl);
    this.#heldUrl = null;
  }
}
