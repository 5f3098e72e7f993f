import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Container, Tween } from '#engine';

const TURN = Math.PI * 2;

/** Places an item where its new angle wants it. */
export type PlaceItem = (item: BaseSunRotateItem, angle: number) => void;

/** A place on the carousel. Its screen puts one view into it and gives it that view's size. */
export class BaseSunRotateItem extends Container {
  /** Where it stands on the ellipse: from 0 at the right over the back to 3π/2 at the front. */
  radian = 0;
  startAngle = 0;
  /** Runs when the item was chosen and has arrived at the front. */
  callBack: (() => void) | null = null;
  thisObj: unknown = null;
  private frameCall: PlaceItem | null = null;
  private callObj: unknown = null;

  constructor() {
    super();
    this.touchChildren = false;
  }

  /** Turns the item by an angle, clockwise (−1) or against it (1). `fire` lets the chosen item act on arrival. */
  tweenPath(
    angle: number,
    duration: number,
    direction: 1 | -1,
    chosen: BaseSunRotateItem | null,
    frameCall: PlaceItem,
    callObj: unknown,
    fire = false,
  ): void {
    this.frameCall = frameCall;
    this.callObj = callObj;
    Tween.removeTweens(this);
    Tween.get(this)
      .to({ path: this.startAngle + direction * angle }, duration)
      .call(() => {
        if (fire && chosen === this && this.thisObj) this.callBack?.call(this.thisObj);
        DispatcherManager.dispatch(GEvent.SUN_EFFECT_ROTATE_OVER, this);
      });
  }

  /** For the tween: the angle it starts from, and each one on its way. */
  get path(): number {
    return this.startAngle;
  }

  set path(angle: number) {
    this.frameCall?.call(this.callObj, this, angle < 0 ? angle + TURN : angle);
  }
}
