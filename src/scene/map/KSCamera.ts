import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { int } from '#core/globals';
import { KsEvent } from '#core/tables/KsEvent';
import { StageManager } from '#core/time/StageManager';
import type { BaseScene } from '../BaseScene.ts';
import { BgMode } from '../MapData.ts';

/** The part of the way that a gentle camera goes in each frame. */
const EASING = 0.1;

/**
 * Keeps somebody at the same point of the stage by moving the scene, and what lies between the bars within the map. A
 * wide stage shows more at both sides: if the view ended with the map there, he would walk behind the buttons.
 */
export class KSCamera {
  target: { readonly x: number; readonly y: number } | null = null;
  /** It does not follow by itself. */
  locked = false;
  /** It follows gently. */
  tween = false;
  private _scene: BaseScene | null = null;
  /** The point of the map it looks at. */
  private cx = 0;
  private cy = 0;

  constructor() {
    DispatcherManager.addListener(KsEvent.RESIZE, this.__resizeHandler, this);
  }

  /** A map that says where to look at first is shown from there. */
  set scene(scene: BaseScene | null) {
    this._scene = scene;
    if (!scene) return;
    App.enterFrame.registeEnterFrame(this.update, this);
    const { cx = 0, cy = 0 } = scene.mapData ?? {};
    if (!cx && !cy) return;
    this.locked = false;
    this.moveCamera(cx, cy);
  }

  reset(): void {
    this._scene = this.target = null;
    this.locked = this.tween = false;
    this.cx = this.cy = 0;
  }

  /** Runs on every frame. */
  update(): void {
    const { target } = this;
    if (!this._scene || !target || this.locked) return;
    if (target.x !== this.cx || target.y !== this.cy) this.moveCamera(target.x, target.y, this.tween);
  }

  moveCamera(x = 0, y = 0, tween = false): void {
    this.cx = tween ? int(this.cx + EASING * (x - this.cx)) : x;
    this.cy = tween ? int(this.cy + EASING * (y - this.cy)) : y;
    const { w = 0, h = 0, mode = 0 } = this._scene?.mapData ?? {};
    const { cameraX, cameraY, stageWidth, stageHeight } = StageManager;
    const endless = (mode & BgMode.noborder) !== 0;
    // A map that doesn't fill the view stands still in its middle.
    const edge = (at: number, view: number, map: number) =>
      endless ? at : map < view ? int((map - view) / 2) : Math.min(Math.max(at, 0), map - view);
    const side = StageManager.columnLeft;
    this._scene?.updateCamera(
      edge(this.cx - cameraX + side, stageWidth - 2 * side, w) - side,
      edge(this.cy - cameraY, stageHeight, h),
    );
  }

  dispose(): void {
    DispatcherManager.removeListener(KsEvent.RESIZE, this.__resizeHandler, this);
    App.enterFrame.unRegisteEnterFrame(this.update, this);
    this.reset();
  }

  private __resizeHandler(): void {
    if (this.target && this.locked) this.moveCamera(this.target.x, this.target.y);
  }
}
