import { Container, type DisplayObject, Events, Shape } from '#engine';
import { GObj } from '../GObj.ts';
import { StageManager } from '../time/StageManager.ts';

/** What lies between a child and the things below it. */
export const Backdrop = { NONE: 0, BLACK: 1, ALPHA: 2 } as const;
export type BackdropKind = (typeof Backdrop)[keyof typeof Backdrop];

const DIMMED = 0.6;

/**
 * A display layer whose children may ask for a backdrop: black, or one that only absorbs touches. A backdrop lies
 * right under the newest child that asked for it.
 */
export class SpriteLayer extends Container {
  protected readonly black = new BackdropRect(DIMMED);
  protected readonly blackChildren: DisplayObject[] = [];
  private readonly alphaRect = new BackdropRect(0);
  private readonly alphaChildren: DisplayObject[] = [];

  constructor(touchable = false) {
    super();
    this.touchEnabled = touchable;
    // A layer is as large as the stage, so that views on it can centre themselves.
    this.left = this.right = this.top = this.bottom = 0;
  }

  /** Something on it keeps the player from all that lies below. */
  get isCovered(): boolean {
    return this.blackChildren.length > 0;
  }

  addToLayer(child: DisplayObject, backdrop: BackdropKind = Backdrop.NONE): void {
    this.forget(child);
    if (backdrop === Backdrop.BLACK) this.blackChildren.push(child);
    if (backdrop === Backdrop.ALPHA) this.alphaChildren.push(child);
    child.addEventListener(Events.REMOVED_FROM_STAGE, this.childLeft, this);
    this.addChild(child);
    this.arrange();
  }

  protected forget(child: DisplayObject): void {
    for (const children of [this.blackChildren, this.alphaChildren]) {
      const index = children.indexOf(child);
      if (index >= 0) children.splice(index, 1);
    }
  }

  private childLeft(event: { currentTarget: unknown }): void {
    const child = event.currentTarget as DisplayObject;
    child.removeEventListener(Events.REMOVED_FROM_STAGE, this.childLeft, this);
    this.forget(child);
    this.arrange();
  }

  private arrange(): void {
    this.place(this.black, this.blackChildren);
    this.place(this.alphaRect, this.alphaChildren);
  }

  private place(backdrop: BackdropRect, children: DisplayObject[]): void {
    backdrop.removeFromParent();
    const newest = children.at(-1);
    if (newest) this.addChildAt(backdrop, this.getChildIndex(newest));
  }
}

/** Closes the newest child over the dimmed area when the player touches that area. */
export class SpriteTouchLayer extends SpriteLayer {
  constructor(touchable = false) {
    super(touchable);
    this.black.addEventListener(Events.TOUCH_BEGIN, this.dismiss, this);
  }

  private dismiss(): void {
    const newest = this.blackChildren.pop();
    if (newest) GObj.disposeObject(newest);
  }
}

/** A rectangle over the whole stage, whatever size that takes. */
class BackdropRect extends Shape {
  constructor(private readonly darkness: number) {
    super();
    this.addEventListener(Events.ADDED_TO_STAGE, this.shown, this);
    this.addEventListener(Events.REMOVED_FROM_STAGE, this.hidden, this);
  }

  private shown(): void {
    this.draw();
    this.stage?.addEventListener(Events.RESIZE, this.draw, this);
  }

  private hidden(): void {
    this.stage?.removeEventListener(Events.RESIZE, this.draw, this);
  }

  private draw(): void {
    const { stageWidth, stageHeight } = StageManager.stage;
    this.clear();
    this.fillRect(0, 0, stageWidth, stageHeight, 0x000000, this.darkness);
  }
}
