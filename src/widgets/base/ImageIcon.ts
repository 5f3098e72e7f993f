import { IconCache } from '#core/visual/IconCache';
import { Image, type Texture } from '#engine';

type Source = Texture | string | null;

/** A picture whose address is shared through the icon cache: one download and one texture for all who show it. */
export class ImageIcon extends Image {
  /** Comes before the figures on the map, for what always stands around it. */
  urgent = false;
  private address: string | null = null;
  private completeCall: (() => void) | null = null;
  private completeOwner: unknown = null;

  constructor() {
    super();
    this.touchEnabled = false;
  }

  override get source(): Source {
    return this.address ?? super.source;
  }

  override set source(source: Source | undefined) {
    const next = source || null;
    if (next === this.source) return;
    this.release();
    if (typeof next === 'string' && next.includes('/')) {
      super.source = null;
      this.address = next;
      IconCache.instance.getIcon(next, this.__iconLoaded, this, this.urgent);
    } else super.source = next;
  }

  /** Another name of `source`. */
  get icon(): Source {
    return this.source;
  }

  set icon(source: Source | undefined) {
    this.source = source;
  }

  /** Runs each time the picture of an address has arrived. */
  loadCompleteCall(call: (() => void) | null, owner?: unknown): void {
    this.completeCall = call;
    this.completeOwner = owner;
  }

  override dispose(): void {
    if (this.disposed) return;
    this.completeCall = this.completeOwner = null;
    super.dispose();
  }

  private release(): void {
    if (!this.address) return;
    IconCache.instance.clearIcon(this.address, this.__iconLoaded, this);
    this.address = this.texture = null;
  }

  private __iconLoaded(texture: Texture | undefined, url: string): void {
    if (url !== this.address || !texture) return;
    this.texture = texture;
    this.completeCall?.call(this.completeOwner);
  }
}
