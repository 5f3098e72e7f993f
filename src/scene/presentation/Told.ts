import { App } from '#core/App';
import { Container } from '#engine';

/** Something over the map that is told frame by frame: 60 of them are a second, however many the device draws. */
export abstract class Told extends Container {
  /** Frames since it began. */
  protected _enterFrame = 0;
  private telling = false;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  abstract update(): void;

  /** From the first frame on. */
  protected tell(): void {
    this._enterFrame = 0;
    this.telling = true;
    App.enterFrame.registeEnterFrame2(this.frame, this);
  }

  protected stopTelling(): void {
    this.telling = false;
    App.enterFrame.unRegisteEnterFrame2(this.frame, this);
  }

  private frame(): void {
    for (let count = App.enterFrame.steps; count > 0 && this.telling; count--) this.update();
  }
}
