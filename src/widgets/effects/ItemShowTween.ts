import { type DisplayObject, Ease, Tween } from '#engine';

interface Place {
  x?: number;
  y?: number;
}

/** How something flies in. Only what has an end place moves at all. */
export interface ItemShowParam {
  /** Grows about its middle. */
  needAnchorCenter?: boolean;
  bPos?: Place;
  bScale?: number;
  ePos?: Place;
  eScale?: number;
  /** Milliseconds before it begins. */
  layout?: number;
  duration?: number;
  easeFunc?: (share: number) => number;
  callFunc?: (...values: never[]) => void;
  callObj?: unknown;
  callParam?: readonly unknown[];
}

const DURATION = 500;
const SWELL = 0.1;
const SWELL_TIME = 200;

/** Lets one thing after the other fly to its place. @protocol */
export class ItemShowTween {
  private target: DisplayObject | null = null;
  private param: ItemShowParam = {};

  /** Lets the first of the things swell for a moment. */
  static smallToBigTween(list: readonly DisplayObject[]): void {
    const [target] = list;
    if (!target) return;
    const { scaleX, scaleY } = target;
    Tween.get(target)
      .to({ scaleX: scaleX + SWELL, scaleY: scaleY + SWELL }, SWELL_TIME)
      .to({ scaleX, scaleY }, SWELL_TIME);
  }

  registerTween(target: DisplayObject, param: ItemShowParam): void {
    this.target = target;
    this.param = param;
  }

  show(): void {
    const { target, param } = this;
    if (!target) return;
    const { bPos, bScale, ePos, eScale: scale = 1 } = param;
    if (param.needAnchorCenter) {
      target.anchorX = target.width / 2;
      target.anchorY = target.height / 2;
    }
    target.alpha = 0;
    if (bPos) placeAt(target, bPos);
    if (bScale !== undefined) target.scaleX = target.scaleY = bScale || 1;
    if (!ePos) return;
    const end = { x: ePos.x ?? 0, y: ePos.y ?? 0, scaleX: scale, scaleY: scale };
    Tween.get(target)
      .wait(param.layout ?? 0)
      .to({ alpha: 1 }, 1)
      .to(end, param.duration ?? DURATION, param.easeFunc ?? Ease.backOut)
      .call(() => param.callFunc?.apply(param.callObj, (param.callParam ?? []) as never[]));
  }

  dispose(): void {
    if (this.target) Tween.removeTweens(this.target);
    this.target = null;
    this.param = {};
  }
}

function placeAt(target: DisplayObject, { x = 0, y = 0 }: Place): void {
  target.x = x;
  target.y = y;
}
