/*
 * Keeps one draggable button on the stage and tells a short tap from a drag by time and movement.
 * A touch passes through `begin`, `move` and `end`, which share the offsets, the start time and
 * `isMove`; `end` then either closes the web view or calls `slide`. `isDrag` locks dragging while
 * the button slides to an edge.
 */
import { Ease, Events, Image, now, type TouchEvent, Tween } from '#engine';
import { platform } from '../platform.ts';

const RESTING = 0.75;
const SIDE_ROOM = 68;
const TOP = 80;
const TAP_MS = 100;
/** Time to slide 300 pixels. */
const SLIDE_MS = 200;

/** Floats at the edge of the stage, can be dragged, and closes the game's web view when it is tapped. @protocol */
export class FloatButton extends Image {
  private static inst: FloatButton | undefined;

  private isDrag = false;
  private isMove = false;
  private offX = 0;
  private offY = 0;
  private beginTime = 0;

  constructor() {
    super();
    this.source = 'resource/icons/channelChaos/returnBtn.png';
    this.addEventListener(Events.ADDED_TO_STAGE, this.place, this);
    this.addEventListener(Events.TOUCH_BEGIN, this.begin, this);
    this.addEventListener(Events.TOUCH_END, this.end, this);
    this.addEventListener(Events.TOUCH_RELEASE_OUTSIDE, this.end, this);
  }

  static get instance(): FloatButton {
    FloatButton.inst ??= new FloatButton();
    return FloatButton.inst;
  }

  override dispose(): void {
    // The next `instance` then builds a new button instead of handing out a disposed one.
    if (FloatButton.inst === this) FloatButton.inst = undefined;
    Tween.removeTweens(this);
    super.dispose();
  }

  private place(): void {
    this.x = this.stage!.stageWidth - SIDE_ROOM;
    this.y = TOP;
    this.alpha = RESTING;
    this.touchEnabled = this.isDrag = true;
  }

  private begin({ stageX, stageY }: TouchEvent): void {
    this.beginTime = now();
    this.isMove = false;
    // Keeps the finger on the same spot of the button, so that it doesn't jump at the first move.
    this.offX = stageX - this.x;
    this.offY = stageY - this.y;
    this.alpha = 1;
    // Listens on the stage because a fast finger can leave the button between two moves.
    this.stage!.addEventListener(Events.TOUCH_MOVE, this.move, this);
  }

  private move({ stageX, stageY }: TouchEvent): void {
    if (!this.isDrag) return;
    this.x = stageX - this.offX;
    this.y = stageY - this.offY;
    this.isMove = true;
  }

  private end(): void {
    this.stage?.removeEventListener(Events.TOUCH_MOVE, this.move, this);
    if (!this.isMove && now() - this.beginTime < TAP_MS) platform.closeWebView();
    else this.slide();
    this.isMove = false;
  }

  /** To the edge that is nearer to the finger. */
  private slide(): void {
    // On a stage 496 wide, a button of 40 has its right place at 456. Dropped at x 128 with `offX`
    // 20, the finger is at 148: 148 is less than 308, so it goes to 0.
    const right = this.stage!.stageWidth - this.width;
    const finger = this.x + this.offX;
    const x = Math.abs(finger) < Math.abs(right - finger) ? 0 : right;
    const settle = () => {
      this.isDrag = true;
    };
    this.isDrag = false;
    // Time follows distance to keep the speed even: 128 pixels take 200 * 128 / 300, about 85 ms.
    Tween.get(this)
      .to({ x }, (SLIDE_MS * Math.abs(x - this.x)) / 300, Ease.linear)
      .call(settle)
      .to({ alpha: RESTING }, 200);
  }
}
