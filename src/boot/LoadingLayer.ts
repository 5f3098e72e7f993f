import { Container, type DisplayObject, type EngineEvent, Events, Rectangle, type Stage } from '#engine';

const SHADE = 0.5;

/** Holds all screens before the game: the backdrop, frames above it, and popups that cover the frames. */
export class LoadingLayer extends Container {
  private static inst: LoadingLayer | undefined;

  /** Dims what lies under the newest popup, and keeps fingers off it. */
  private readonly shade = new Rectangle();
  private readonly popups = new Set<DisplayObject>();

  constructor() {
    super();
    this.touchEnabled = false;
    this.left = this.right = this.top = this.bottom = 0;
    Object.assign(this.shade, { left: 0, right: 0, top: 0, bottom: 0, color: 0, fillAlpha: SHADE });
  }

  static get instance(): LoadingLayer {
    LoadingLayer.inst ??= new LoadingLayer();
    return LoadingLayer.inst;
  }

  init(stage: Stage): void {
    stage.addChild(this);
  }

  /** Shows a frame, or with level 1 a popup, which lies above every frame. */
  addToLayer(view: DisplayObject, level: 0 | 1 = 0): void {
    if (level === 1) this.addPopup(view);
    else this.addChildAt(view, this.firstPopup);
  }

  override dispose(): void {
    if (LoadingLayer.inst === this) LoadingLayer.inst = undefined;
    for (const view of [...this.children]) view.dispose();
    super.dispose();
  }

  private get firstPopup(): number {
    const index = this.children.findIndex((view) => view === this.shade || this.popups.has(view));
    return index < 0 ? this.numChildren : index;
  }

  private addPopup(view: DisplayObject): void {
    if (!this.popups.has(view)) view.addEventListener(Events.REMOVED_FROM_STAGE, this.popupLeft, this);
    // Added anew, it becomes the newest.
    this.popups.delete(view);
    this.popups.add(view);
    this.addChild(view);
    this.placeShade();
  }

  private popupLeft({ currentTarget }: EngineEvent): void {
    const view = currentTarget as DisplayObject;
    view.removeEventListener(Events.REMOVED_FROM_STAGE, this.popupLeft, this);
    this.popups.delete(view);
    this.placeShade();
  }

  private placeShade(): void {
    this.shade.removeFromParent();
    const newest = [...this.popups].at(-1);
    if (newest && !this.disposed) this.addChildAt(this.shade, this.getChildIndex(newest));
  }
}
