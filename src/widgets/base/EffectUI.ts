import { App } from '#core/App';
import { Container } from '#engine';

/** Something that moves over a screen by itself, frame by frame, and is not touched. */
export abstract class EffectUI extends Container {
  /** Frames since it began. */
  protected _enterFrame = 0;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  /** Runs on every frame while the effect is registered. */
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
    App.enterFrame.registeEnterFrame(this.update, this);
  }

  protected unregister(): void {
    App.enterFrame.unRegisteEnterFrame(this.update, this);
  }
}
