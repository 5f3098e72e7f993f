import { Container, type DisplayObject, Events, Shape, TextInput } from '#engine';
import { GObj } from '../GObj.ts';
import { screenComes, screenGoes, shadeComes, shadeGoes } from './screenMotion.ts';
import { secondTapShield } from './secondTap.ts';

/** What lies between a child and the things below it. */
export const Backdrop = {
  NONE: 0,
  /** Keeps touches from what it dims. */
  BLACK: 1,
  /** Only absorbs touches. */
  ALPHA: 2,
  /** Only dims. */
  VEIL: 3,
} as const;
export type BackdropKind = (typeof Backdrop)[keyof typeof Backdrop];

const DIMMED = 0.6;
/** Less dark, since the bars of the game lie behind a frame, too. */
const VEILED = 0.5;

/**
 * A display layer whose children may ask for a backdrop. It lies right under the newest child that asked for it. What
 * comes without one while a frame lies over its veil comes under the frame.
 */
export class SpriteLayer extends Container {
  protected readonly black = new BackdropRect(DIMMED);
  private readonly backdrops = {
    [Backdrop.BLACK]: this.black,
    [Backdrop.ALPHA]: new BackdropRect(0),
    [Backdrop.VEIL]: new BackdropRect(VEILED, false),
  };

  constructor(touchable = false) {
    super();
    this.touchEnabled = touchable;
    // A layer is as large as the stage, so that views on it can centre themselves.
    this.left = this.right = this.top = this.bottom = 0;
  }

  /** Something on it keeps the player from all that lies below. */
  get isCovered(): boolean {
    return this.black.above.length > 0;
  }

  /** What keeps the player from all that lies below. */
  get screens(): readonly DisplayObject[] {
    return [...this.black.above];
  }

  /** Whether an open frame dims an object that lies on this layer, or below it. */
  isVeiled(object: DisplayObject): boolean {
    const frame = this.backdrops[Backdrop.VEIL].above.at(-1);
    if (!frame) return false;
    const place = this.children.findIndex((child) => child === object || isWithin(object, child));
    return place < this.getChildIndex(frame);
  }

  addToLayer(child: DisplayObject, backdrop: BackdropKind = Backdrop.NONE): void {
    this.forget(child);
    if (backdrop) this.backdrops[backdrop].above.push(child);
    if (backdrop && child.parent !== this) screenComes(child);
    child.addEventListener(Events.REMOVED_FROM_STAGE, this.childLeft, this);
    const frame = backdrop ? undefined : this.backdrops[Backdrop.VEIL].above.at(-1);
    if (!frame) this.addChild(child);
    else if (child.parent !== this) this.addChildAt(child, this.getChildIndex(frame));
    this.arrange();
  }

  private forget(child: DisplayObject): void {
    for (const { above } of Object.values(this.backdrops)) {
      const index = above.indexOf(child);
      if (index >= 0) above.splice(index, 1);
    }
  }

  private childLeft(event: { currentTarget: unknown }): void {
    const child = event.currentTarget as DisplayObject;
    child.removeEventListener(Events.REMOVED_FROM_STAGE, this.childLeft, this);
    const shield = this.isScreen(child) && this.stage ? secondTapShield(child) : undefined;
    if (this.isScreen(child)) screenGoes(child, this);
    this.forget(child);
    // Above the bars, and below whatever is open now.
    if (shield) this.addChildAt(shield, this.lowestScreen);
    this.arrange();
  }

  /** Where the first frame or popup lies; else the place above all. */
  private get lowestScreen(): number {
    const place = this.children.findIndex((child) => this.isScreen(child));
    return place < 0 ? this.numChildren : place;
  }

  /** A frame or popup, which came with a backdrop. */
  isScreen(child: DisplayObject): boolean {
    return Object.values(this.backdrops).some(({ above }) => above.includes(child));
  }

  private arrange(): void {
    for (const backdrop of Object.values(this.backdrops)) {
      const place = this.getChildIndex(backdrop);
      const wasThere = place >= 0;
      backdrop.removeFromParent();
      const newest = backdrop.above.at(-1);
      if (newest) this.addChildAt(backdrop, this.getChildIndex(newest));
      if (newest && !wasThere) shadeComes(backdrop);
      else if (!newest && wasThere) shadeGoes(backdrop, this, place);
    }
  }
}

const isWithin = (object: DisplayObject, outer: DisplayObject) =>
  outer instanceof Container && outer.contains(object);

interface Closable extends DisplayObject {
  __closeHandler?(): void;
}

/** Closes the newest child over the dimmed area when the player taps that area. */
export class SpriteTouchLayer extends SpriteLayer {
  /** The last touch came while the player was writing. */
  private endsWriting = false;

  constructor(touchable = false) {
    super(touchable);
    this.black.addEventListener(Events.TOUCH_TAP, this.dismiss, this);
    this.addEventListener(Events.ADDED_TO_STAGE, () =>
      this.stage?.addEventListener(Events.TOUCH_BEGIN, this.touched, this, true),
    );
  }

  /** Before the field hears of it, and is left. */
  private touched(): void {
    this.endsWriting = isWritten(this.black.above.at(-1));
  }

  /** As its close button does: it may ask first, or have something to bring to an end. */
  private dismiss(): void {
    // Who taps beside a text wants the keyboard away, not his words.
    if (this.endsWriting) return;
    const newest: Closable | undefined = this.black.above.at(-1);
    if (newest?.__closeHandler) newest.__closeHandler();
    else GObj.disposeObject(newest);
  }
}

const isWritten = (view?: DisplayObject): boolean =>
  view instanceof TextInput ? view.focused : view instanceof Container && view.children.some(isWritten);

/** A rectangle over the whole stage, whatever size that takes. */
class BackdropRect extends Shape {
  /** The children that asked for it. */
  readonly above: DisplayObject[] = [];

  constructor(
    private readonly darkness: number,
    touchable = true,
  ) {
    super();
    this.touchEnabled = touchable;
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
    const { stage } = this;
    if (!stage) return;
    this.clear();
    this.fillRect(0, 0, stage.stageWidth, stage.stageHeight, 0x000000, this.darkness);
  }
}
