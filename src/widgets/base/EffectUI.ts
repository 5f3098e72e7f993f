import { App } from '#core/App';
import { Container } from '#engine';

/** Something that moves over a screen by itself, frame by frame, and is not touched. */
export abstract class EffectUI extends Container {
  /** Frames since it began. */
  protected _enterFrame = 0;
  private isRunning = false;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  /** Runs sixty times a second while the effect is registered. */
  update(): void {
    this._enterFrame++;
  }

  /** Ready to be used again: no frames, not on the screen. */
  recycle(): void {
    this.unregister();
    this._enterFrame = 0;
    this.alpha = 1;
    this.removeFromParent();
  }

  override dispose(): void {
    if (this.disposed) return;
    this.recycle();
    super.dispose();
  }

  protected register(): void {
    this.isRunning = true;
    App.enterFrame.registeEnterFrame(this.frame, this);
  }

  protected unregister(): void {
    this.isRunning = false;
    App.enterFrame.unRegisteEnterFrame(this.frame, this);
  }

  /** A slow machine draws fewer frames, and the effect lasts no longer for it. */
  private frame(): void {
    for (let step = App.enterFrame.steps; step > 0 && this.isRunning; step--) this.update();
  }
}
