import { clock, now } from '../clock/index.ts';
import { type EngineEvent, Events } from '../events/index.ts';
import { Container } from './Container.ts';
import type { DisplayObject } from './DisplayObject.ts';
import { picture } from './picture.ts';
import { type Orientation, type ScaleMode, Screen } from './Screen.ts';
import { Texture } from './Texture.ts';
import { Touches } from './Touches.ts';

export interface StageOptions {
  /** What the stage draws on; made in the page's body unless given. */
  canvas?: HTMLCanvasElement;
  /** The size that screens are designed for. The stage is never smaller, unless it is not scaled. */
  contentWidth?: number;
  contentHeight?: number;
  scaleMode?: ScaleMode;
  orientation?: Orientation;
  frameRate?: number;
  maxTouches?: number;
}

/** How far a mouse wheel asks to scroll. */
export interface Wheel {
  readonly x: number;
  readonly y: number;
}

declare module '../events/EventMap.ts' {
  interface EventMap {
    wheel: EngineEvent<Wheel>;
  }
}

/** After all that moves things in a frame. */
const DRAW_PRIORITY = -1000;
/** Milliseconds between pictures of a hidden page: nobody looks, but what is to be drawn must not pile up. */
const UNSEEN = 5000;

/** The root of what is shown. Without a page it is the same tree, only nobody draws it. */
export class Stage extends Container {
  /** Called when the page is hidden and shown again. */
  onPause: () => void = () => {};
  onResume: () => void = () => {};

  readonly contentWidth: number;
  readonly contentHeight: number;
  private readonly touches = new Touches((x, y) => this.hitTest(x, y));
  private screen: Screen | null = null;
  private hovers = false;
  private drawnAt = 0;

  constructor(options: StageOptions = {}) {
    super();
    this.contentWidth = options.contentWidth ?? 496;
    this.contentHeight = options.contentHeight ?? 880;
    this.touches.max = options.maxTouches ?? 2;
    this.frameRate = options.frameRate ?? 60;
    this.beStage(this);
    this.resize(this.contentWidth, this.contentHeight);
    clock.onFrame(this.draw, this, DRAW_PRIORITY);
  }

  /** In a browser the stage fills the page and follows its size. */
  static async start(options: StageOptions = {}): Promise<Stage> {
    const stage = new Stage(options);
    if (typeof document !== 'undefined') stage.screen = await Screen.open(stage, options);
    return stage;
  }

  get stageWidth(): number {
    return this.width;
  }

  get stageHeight(): number {
    return this.height;
  }

  get frameRate(): number {
    return clock.frameRate;
  }

  set frameRate(rate: number) {
    clock.frameRate = rate;
  }

  get scaleMode(): ScaleMode {
    return this.screen?.scaleMode ?? 'fixedHeight';
  }

  set scaleMode(mode: ScaleMode) {
    if (this.screen) this.screen.scaleMode = mode;
  }

  get orientation(): Orientation {
    return this.screen?.orientation ?? 'auto';
  }

  set orientation(orientation: Orientation) {
    if (this.screen) this.screen.orientation = orientation;
  }

  /** Whether objects hear the mouse come and go. */
  get hoverEnabled(): boolean {
    return this.hovers;
  }

  set hoverEnabled(enabled: boolean) {
    this.hovers = enabled;
    if (!enabled) this.touches.stopHover();
  }

  /** The canvas and how the page shows it, for what lies over it, such as an input. Nothing on Node. */
  get page(): Pick<Screen, 'canvas' | 'scale' | 'toPage' | 'fit'> | null {
    return this.screen;
  }

  resize(width: number, height: number): void {
    if (width === this.explicitWidth && height === this.explicitHeight) return;
    this.width = width;
    this.height = height;
    this.announceSize();
  }

  // ── touch ──

  /** What a finger does at a point of the stage. Moves of a finger that is not down are the mouse's. */
  touch(kind: 'begin' | 'move' | 'end' | 'cancel', stageX: number, stageY: number, id = 0): void {
    this.layoutNow();
    if (kind === 'move' && this.hovers) this.touches.hover(stageX, stageY, id);
    this.touches[kind](stageX, stageY, id);
  }

  /**
   * For what a finger drags, such as a scroller: whoever the touch began on hears TOUCH_CANCEL, and neither a tap nor a
   * release follows.
   */
  refuseTap(id = 0, stageX = 0, stageY = 0): void {
    this.touches.refuseTap(stageX, stageY, id);
  }

  /** The mouse wheel turns over a point of the stage, by so many pixels. Whoever scrolls stops the event. */
  wheel(stageX: number, stageY: number, turn: Wheel): void {
    this.layoutNow();
    this.hitTest(stageX, stageY)?.dispatch(Events.WHEEL, turn, true);
  }

  /** The mouse has left the page. */
  stopHover(): void {
    this.touches.stopHover();
  }

  /** Taps an object where it can be reached, or what covers it; says whether the object was reached. */
  tap(target: DisplayObject): boolean {
    if (target.stage !== this)
      throw new Error(`${target.name || target.constructor.name} is not on the stage.`);
    this.layoutNow();
    const { x, y, width, height } = target.getBoundsIn(this);
    const point = [0.5, 0.25, 0.75, 0.1, 0.9]
      .flatMap((v, _, shares) => shares.map((h) => ({ x: x + width * h, y: y + height * v })))
      .find((place) => lies(this.hitTest(place.x, place.y), target));
    const place = point ?? { x: x + width / 2, y: y + height / 2 };
    this.touch('begin', place.x, place.y);
    this.touch('end', place.x, place.y);
    return point !== undefined;
  }

  /** The object that a touch there would reach. */
  hitTest(stageX: number, stageY: number): DisplayObject | null {
    const hit = this.hit(stageX, stageY);
    return hit?.touchEnabled ? hit : null;
  }

  protected override takesTouchAt(): boolean {
    return true;
  }

  // ── picture ──

  /** A picture of what the stage, or an object, shows now. On Node it has a size only. */
  snapshot(target: DisplayObject = this): Texture {
    this.layoutNow();
    if (this.screen) return this.screen.snapshot(target);
    const { width, height } = target.getBoundsIn(target);
    return Texture.from({ width, height });
  }

  override dispose(): void {
    if (this.disposed) return;
    clock.offFrame(this.draw, this);
    super.dispose();
    this.screen?.close();
    this.screen = null;
  }

  private draw(): void {
    this.layoutNow();
    if (!this.screen || !picture.changed) return;
    if (document.hidden && now() - this.drawnAt < UNSEEN) return;
    this.drawnAt = now();
    picture.changed = false;
    this.screen.draw();
  }
}

function lies(object: DisplayObject | null, target: DisplayObject): boolean {
  for (let up = object; up; up = up.parent) if (up === target) return true;
  return false;
}
