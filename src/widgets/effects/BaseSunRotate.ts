import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Container, type DisplayObject, Events, now, Shape, type TouchEvent, Tween } from '#engine';
import type { BaseSunRotateItem } from './BaseSunRotateItem.ts';
import { BaseSunRotateVo } from './BaseSunRotateVo.ts';

const TURN = Math.PI * 2;
const FRONT = Math.PI * 1.5;
const BACK = Math.PI / 2;

/** How long the chosen item takes to the front, whatever the way. */
const SNAP_TIME = 100;
/** Radians a second for each step of `rotateSpeed`. */
const PACE = TURN / 60;

/**
 * Items on an ellipse seen at a slant: the one at the front is the largest. A drag turns them, a fling lets them glide,
 * a tap brings an item to the front and lets it act. At rest the nearest item stands at the front.
 */
export class BaseSunRotate extends Container {
  /** The item that a tap has chosen. */
  mainItem: BaseSunRotateItem | null = null;

  private rotateConf = new BaseSunRotateVo();
  private readonly itemVec: BaseSunRotateItem[] = [];
  /** Takes touches between the items. */
  private readonly emptyObj = this.addChild(new Shape());
  /** What keeps its place in the depth, by child index. */
  private readonly displayDict = new Map<number, DisplayObject>();
  private itemWidth = 0;
  private itemHeight = 0;
  private halfRotateWidth = 0;
  private halfRotateHeight = 0;
  private originX = 0;
  private originY = 0;

  /** Radians for each pixel of a drag. */
  private readonly _angleOffset = 0.006;
  /** The longest drag that still counts as a tap. */
  private readonly _overX = 8;
  private readonly _speedMul = 1;
  /** What a glide loses each millisecond: a share of its speed, and a rest that brings it to an end. */
  private readonly _slowDelta = 0.003;
  private readonly _slowSpeedDelta = 0.0004;

  /** Where and when the touch began and last moved; nothing while no finger is down. */
  private _beginPos: number | null = null;
  private _beginTime = 0;
  private _lastPos = 0;
  /** Pixels a millisecond. */
  private _curSpeedX = 0;
  private _frameTime = 0;
  /** It turns by itself whenever nobody touches it. */
  private turning = false;

  constructor() {
    super();
    this.addEventListener(Events.TOUCH_BEGIN, this.__touchBegin, this);
    this.addEventListener(Events.TOUCH_MOVE, this.__touchMove, this);
    // In the capture phase: an item that stops the event must not leave the carousel in the finger's hold.
    this.addEventListener(Events.TOUCH_END, this.__touchEnd, this, true);
    this.addEventListener(Events.TOUCH_RELEASE_OUTSIDE, this.__touchEnd, this);
    this.addEventListener(Events.TOUCH_CANCEL, this.__touchCancel, this);
    this.addEventListener(Events.REMOVED_FROM_STAGE, this.stop, this);
    DispatcherManager.addListener(GEvent.SUN_EFFECT_ROTATE_OVER, this.__rotateOverHandler, this);
  }

  setRotateConf(conf: BaseSunRotateVo): void {
    this.rotateConf = conf;
    this.width = conf.width;
    this.height = conf.height;
  }

  addItem(items: readonly BaseSunRotateItem[]): void {
    if (!this.itemVec.length && items.length) this.measureBy(items[0]);
    for (const item of items) {
      item.x = item.y = 0;
      item.anchorX = item.width / 2;
      this.itemVec.push(this.addChild(item));
    }
    const { width, itemWidth, itemHeight } = this;
    const height = this.height + itemHeight * this.rotateConf.maxScale;
    this.emptyObj.clear();
    this.emptyObj.fillRect(-itemWidth / 2, 0, width + itemWidth, height, 0, 0);
    this.setChildIndex(this.emptyObj, 0);
    this.initItem();
  }

  /** Keeps other things at fixed places in the depth, between the items behind and before them. */
  addCenterIndex(entries: readonly { item: DisplayObject; fixIndex: number }[]): void {
    for (const { item, fixIndex } of entries) this.displayDict.set(fixIndex, this.addChild(item));
    this.sortDepth();
  }

  /** Turns by itself from now on. */
  start(): void {
    this.turning = true;
    this.moveBy(this.__turnFrame);
  }

  stop(): void {
    this.turning = false;
    this.halt();
  }

  /** Brings the largest item to the front, by the shorter way. */
  maxScaleItemToCenter(): void {
    const [first] = this.itemVec;
    if (first) this.turnToFront(this.itemVec.reduce((a, b) => (b.scaleX > a.scaleX ? b : a), first));
  }

  override dispose(): void {
    if (this.disposed) return;
    DispatcherManager.removeListener(GEvent.SUN_EFFECT_ROTATE_OVER, this.__rotateOverHandler, this);
    this.stop();
    this.mainItem = null;
    super.dispose();
  }

  // ── places ──

  private measureBy(item: BaseSunRotateItem): void {
    this.itemWidth = item.width;
    this.itemHeight = item.height;
    this.halfRotateWidth = this.originX = this.width / 2;
    this.halfRotateHeight = this.originY = this.height / 2;
  }

  /** Spreads the items evenly, the first one at the front. */
  private initItem(): void {
    for (const [index, item] of this.itemVec.entries())
      this.placeItem(item, FRONT + (index / this.itemVec.length) * TURN);
    this.sortDepth();
  }

  private placeItem(item: BaseSunRotateItem, angle: number): void {
    const { maxScale, minScale } = this.rotateConf;
    item.radian = modifyAngle(angle);
    const depth = Math.sin(item.radian);
    item.x = this.originX + this.halfRotateWidth * Math.cos(item.radian);
    item.y = this.originY - this.halfRotateHeight * depth;
    item.scaleX = item.scaleY = ((maxScale - minScale) * (1 - depth)) / 2 + minScale;
  }

  private turnBy(angle: number): void {
    for (const item of this.itemVec) this.placeItem(item, item.radian + angle);
    this.sortDepth();
  }

  /** What stands further back lies deeper, but for the things with a place of their own. */
  private sortDepth(): void {
    const places = new Map(this.displayDict);
    for (const [place, item] of this.itemVec.toSorted((a, b) => a.y - b.y).entries()) {
      let index = place;
      while (places.has(index)) index++;
      places.set(index, item);
    }
    for (const [index, object] of [...places].sort(([a], [b]) => a - b)) this.setChildIndex(object, index);
    this.setChildIndex(this.emptyObj, 0);
  }

  private turnToFront(chosen: BaseSunRotateItem, fire = false): void {
    this.halt();
    const way = wayToFront(chosen.radian);
    for (const item of this.itemVec) {
      item.startAngle = item.radian;
      item.tweenPath(
        Math.abs(way),
        SNAP_TIME,
        way < 0 ? -1 : 1,
        this.mainItem,
        this.__tweenFrame,
        this,
        fire,
      );
    }
  }

  private __tweenFrame(item: BaseSunRotateItem, angle: number): void {
    this.placeItem(item, angle);
    this.sortDepth();
  }

  /** Once the chosen item has arrived, what turns by itself goes on. */
  private __rotateOverHandler(item: BaseSunRotateItem): void {
    if (this.turning && this._beginPos === null && item === this.itemVec.at(-1)) this.start();
  }

  // ── movement ──

  private moveBy(frame: () => void): void {
    this.halt();
    this._frameTime = now();
    App.enterFrame.registeEnterFrame(frame, this);
  }

  private halt(): void {
    App.enterFrame.unRegisteEnterFrame(this.__turnFrame, this);
    App.enterFrame.unRegisteEnterFrame(this.__glideFrame, this);
    for (const item of this.itemVec) Tween.removeTweens(item);
  }

  private passedTime(): number {
    const passed = now() - this._frameTime;
    this._frameTime += passed;
    return passed;
  }

  private __turnFrame(): void {
    const { direction, rotateSpeed } = this.rotateConf;
    const angle = (rotateSpeed * PACE * this.passedTime()) / 1000;
    this.turnBy(direction === 'CW' ? -angle : angle);
  }

  private startSlowDown(speed: number): void {
    this._curSpeedX = speed;
    this.moveBy(this.__glideFrame);
  }

  private __glideFrame(): void {
    const passed = this.passedTime();
    this.turnBy(this._curSpeedX * passed * this._angleOffset);
    this._curSpeedX = this.speedDown(this._curSpeedX, passed);
    if (!this._curSpeedX) this.maxScaleItemToCenter();
  }

  private speedDown(speed: number, passed: number): number {
    const left = Math.abs(speed) * (1 - this._slowDelta) ** passed - this._slowSpeedDelta * passed;
    return left > 0 ? Math.sign(speed) * left : 0;
  }

  // ── touch ──

  private __touchBegin({ stageX }: TouchEvent): void {
    this.halt();
    this._beginPos = this._lastPos = stageX;
    this._beginTime = now();
  }

  private __touchMove(event: TouchEvent): void {
    if (this._beginPos === null) {
      this.__touchBegin(event);
      return;
    }
    this.turnBy((event.stageX - this._lastPos) * this._angleOffset);
    this._lastPos = event.stageX;
  }

  private __touchEnd({ stageX, target }: TouchEvent): void {
    if (this._beginPos === null) return;
    const way = stageX - this._beginPos;
    const time = now() - this._beginTime;
    this._beginPos = null;
    if (Math.abs(way) > this._overX && time > 0) this.startSlowDown((way / time) * this._speedMul);
    else this.__itemHandler(this.itemVec.find((item) => item.contains(target)));
  }

  private __touchCancel(): void {
    this._beginPos = null;
    this.maxScaleItemToCenter();
  }

  private __itemHandler(item: BaseSunRotateItem | undefined): void {
    this.mainItem = item ?? this.mainItem;
    if (item) this.turnToFront(item, true);
    else this.maxScaleItemToCenter();
  }
}

/** The angle within one turn. */
function modifyAngle(angle: number): number {
  return ((angle % TURN) + TURN) % TURN;
}

/** How far an item turns to the front: against the clock from the left half, with it (below 0) from the right. */
function wayToFront(angle: number): number {
  if (angle >= BACK && angle <= FRONT) return FRONT - angle;
  return angle > FRONT ? FRONT - angle : -(BACK + angle);
}
