import { App } from '#core/App';
import type { DisplayObject } from '#engine';

/** Whether a frame has opened over an object of the map or the bars. */
export function isVeiled(target: DisplayObject): boolean {
  const { sceneLayer, uiLayer } = App.layer;
  return uiLayer.isVeiled(target) && (uiLayer.contains(target) || sceneLayer.contains(target));
}

/**
 * Whether a finger on the middle of an object would reach it, and nothing has opened over it. What takes no touch leaves
 * that to what it lies on.
 */
export function isWithinReach(target: DisplayObject): boolean {
  if (isVeiled(target)) return false;
  const { x, y } = target.localToGlobal(target.width / 2, target.height / 2);
  const hit = target.stage?.hitTest(x, y);
  return !!hit && (isWithin(hit, target) || (!takesTouch(target) && isWithin(target, hit)));
}

export function takesTouch(target: DisplayObject): boolean {
  for (let owner = target.parent; owner; owner = owner.parent) if (!owner.touchChildren) return false;
  return target.touchEnabled;
}

function isWithin(inner: DisplayObject, outer: DisplayObject): boolean {
  for (let object: DisplayObject | null = inner; object; object = object.parent)
    if (object === outer) return true;
  return false;
}
