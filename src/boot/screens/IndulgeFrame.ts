/*
 * Loads a picture, shows it in the middle of a white ground, fades out and disposes itself. The
 * constructor starts the load, and its callback starts the timing, so the notice stands 1800 ms
 * and fades for 200 ms from then on. The end of dispose runs the function from setFun, which is
 * how the log-in goes on.
 */
import { Bitmap, Shape, type Texture, Tween } from '#engine';
import { LoadingBaseUI } from '../base/LoadingBaseUI.ts';
import { LoadingLayer } from '../LoadingLayer.ts';
import { PictureQueue } from '../login/PictureQueue.ts';

const PICTURE = 'eui_asset/SelectRole/select_role_indulge.png';
const SHOWN_MS = 1800;
const FADE_MS = 200;

/** A notice on healthy play that goes by itself. The log-in waits for it. */
export class IndulgeFrame extends LoadingBaseUI {
  static readonly INDULGE = 'indulge';

  private readonly pictures = new PictureQueue();
  private continuation: (() => void) | undefined;

  constructor() {
    super('IndulgeFrame');
    this.pictures.load(IndulgeFrame.INDULGE, PICTURE, () => this.showPicture());
  }

  setFun(callback: () => void, receiver?: unknown): void {
    this.continuation = callback.bind(receiver);
  }

  show(): void {
    LoadingLayer.instance.addToLayer(this);
  }

  getTextureByName(key: string): Texture | undefined {
    return this.pictures.get(key);
  }

  override dispose(): void {
    // Once destory is set a further call ends here, so the log-in is not continued twice.
    if (this.destory) return;
    const { continuation } = this;
    Tween.removeTweens(this);
    super.dispose();
    this.pictures.dispose();
    // Comes last, so what follows finds the notice already taken down; an early dispose continues
    // the log-in too.
    continuation?.();
  }

  /** Without the picture the page stays white for as long. */
  private showPicture(): void {
    const { stageWidth = 0, stageHeight = 0 } = this.stage ?? {};
    const ground = this.addChild(new Shape());
    ground.fillRect(0, 0, stageWidth, stageHeight, 0xffffff);
    const picture = this.addChild(new Bitmap(this.getTextureByName(IndulgeFrame.INDULGE)));
    picture.x = (stageWidth - picture.width) / 2;
    picture.y = (stageHeight - picture.height) / 2;
    Tween.get(this)
      .wait(SHOWN_MS)
      .to({ alpha: 0 }, FADE_MS)
      .call(() => this.dispose());
  }
}
