import { App } from '#core/App';
import { GConfig } from '#core/tables/GConfig';
import { Bitmap, type Texture } from '#engine';

/** Whoever leaves the images. */
export interface GhostSource {
  readonly ghost: Texture | null;
  readonly gx: number;
  readonly gy: number;
  readonly gscaleX: number;
}

type Image = Pick<Bitmap, 'texture' | 'x' | 'y' | 'scaleX'>;

/**
 * The after-images of somebody who moves fast. Segment 0 follows the body itself and is not seen; each further one shows
 * what the one before it had a frame earlier.
 */
export class GhostView extends Bitmap {
  next: GhostView | null = null;
  private body: GhostSource | null = null;
  private isPlaying = false;
  private last: Image | null = null;
  /** Frames since the end. */
  private ended = 0;

  constructor(readonly index = 0) {
    super();
    this.touchEnabled = false;
    this.alpha = 0.5 - 0.05 * index;
  }

  start(body: GhostSource): void {
    if (this.isPlaying) return;
    this.body = body;
    for (let ghost: GhostView | null = this; ghost; ghost = ghost.next) {
      ghost.isPlaying = true;
      ghost.ended = 0;
    }
    App.enterFrame.registeEnterFrame2(this.__enterFrame, this);
  }

  /** The trail fades, one image a frame. */
  stop(): void {
    this.isPlaying = false;
  }

  /** Ends the trail at once. */
  clear(): void {
    App.enterFrame.unRegisteEnterFrame2(this.__enterFrame, this);
    for (let ghost: GhostView | null = this; ghost; ghost = ghost.next) {
      ghost.isPlaying = false;
      ghost.last = null;
      ghost.removeFromParent();
    }
  }

  override dispose(): void {
    if (this.disposed) return;
    this.clear();
    this.next?.dispose();
    this.next = this.body = this.last = null;
    super.dispose();
  }

  private __enterFrame(): void {
    const { ghost: texture = null, gx: x = 0, gy: y = 0, gscaleX: scaleX = 1 } = this.body ?? {};
    if (texture) this.take({ texture, x, y, scaleX });
    else this.ended++;
    if (this.ended > GConfig.GHOST_NUM) this.clear();
  }

  private take(image: Image): void {
    if (this.last) {
      if (!this.next && this.index < GConfig.GHOST_NUM) {
        this.next = new GhostView(this.index + 1);
        this.next.isPlaying = this.isPlaying;
      }
      this.next?.take(this.last);
    }
    this.last = image;
    if (!this.isPlaying) {
      this.ended++;
      this.removeFromParent();
      this.next?.stop();
    } else if (this.index) {
      Object.assign(this, image);
      if (!this.parent) App.avatarLayer.addEffect(this, true);
    }
  }
}
