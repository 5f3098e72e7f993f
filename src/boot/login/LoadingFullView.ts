import { Bitmap, Events } from '#engine';
import { LoadingConst } from '../LoadingConst.ts';
import { LoadingLayer } from '../LoadingLayer.ts';
import { coverArea } from './coverArea.ts';
import { LoadingManager } from './LoadingManager.ts';
import { LoginBackView } from './LoginBackView.ts';

/** One picture behind everything that fills the whole stage, also beside the screens. */
export class LoadingFullView extends Bitmap {
  private static inst: LoadingFullView | undefined;

  private readonly ground = LoadingManager.$stage;
  private wanted = '';

  constructor() {
    super();
    LoadingFullView.inst ??= this;
    this.touchEnabled = false;
    this.ground?.addEventListener(Events.RESIZE, this.updateView, this);
  }

  static get instance(): LoadingFullView {
    return LoadingFullView.inst ?? new LoadingFullView();
  }

  show(): void {
    LoadingLayer.instance.addChildAt(this, 0);
    this.updateView();
  }

  /** Takes one of the backdrop's pictures, by its key. Until that has come, the last one stays. */
  updateBigBg(key: string): void {
    this.wanted = key;
    this.showBigBg();
  }

  /** A picture has come, perhaps the one that is wanted. */
  showBigBg(): void {
    this.texture = LoginBackView.instance.getTextureByName(this.wanted) ?? this.texture;
    this.updateView();
  }

  /**
   * In each direction: a smaller picture is stretched, a larger one keeps its size and loses both ends. On phones it lies
   * right behind the backdrop's, which fades in over it.
   */
  updateView(): void {
    if (!this.texture || !this.ground) return;
    const { stageWidth, stageHeight } = this.ground;
    if (LoadingConst.IS_MOBILE) {
      coverArea(this, this.ground, stageWidth, stageHeight);
      return;
    }
    this.width = Math.max(stageWidth, this.texture.width);
    this.height = Math.max(stageHeight, this.texture.height);
    this.x = (stageWidth - this.width) / 2;
    this.y = (stageHeight - this.height) / 2;
  }

  override dispose(): void {
    if (LoadingFullView.inst === this) LoadingFullView.inst = undefined;
    this.ground?.removeEventListener(Events.RESIZE, this.updateView, this);
    this.texture = null;
    super.dispose();
  }
}
