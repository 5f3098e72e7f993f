import { type Bitmap, backButton, Events } from '#engine';
import { LoadingBaseUI } from '../base/LoadingBaseUI.ts';
import { LoadingLayer } from '../LoadingLayer.ts';
import { coverArea } from '../login/coverArea.ts';

export const WIDTH = 496;
export const HEIGHT = 880;

/** A screen of the log-in that has the stage to itself. It is as large as the stage allows. */
export abstract class LoginScreen extends LoadingBaseUI {
  constructor(id: string) {
    super(id);
    this.width = WIDTH;
    this.height = HEIGHT;
    this.horizontalCenter = this.verticalCenter = 0;
  }

  show(): void {
    LoadingLayer.instance.addToLayer(this);
    // After a reload the steps of the game before are still there, and here nobody hears of them.
    backButton.letGo();
  }

  resize(): void {
    if (!this.stage) return;
    const { stageWidth, stageHeight } = this.stage;
    this.scaleX = this.scaleY = Math.min(stageHeight / HEIGHT, stageWidth / WIDTH);
  }

  /** Has a picture fill the stage, also beside the design. */
  protected cover(picture: Bitmap): void {
    const { stageWidth = 0, stageHeight = 0 } = this.stage ?? {};
    coverArea(picture, this, stageWidth / this.scaleX, stageHeight / this.scaleY);
  }

  protected override onAddedToStage(): void {
    super.onAddedToStage();
    this.stage!.addEventListener(Events.RESIZE, this.resize, this);
    this.resize();
  }

  protected override onRemovedFromStage(): void {
    this.stage?.removeEventListener(Events.RESIZE, this.resize, this);
    super.onRemovedFromStage();
  }
}
