import { App } from '#core/App';
import { GMath2 } from '#core/text/GMath2';
import { ClockManager } from '#core/time/ClockManager';
import { now } from '#engine';

interface Place {
  x: number;
  y: number;
}

export interface Sway {
  /** The middle of the way; where the target is, when absent. */
  x?: number;
  y?: number;
  /** How far it goes to either side. */
  radius?: number;
  /** The direction of the way, in degrees. */
  angle?: number;
  /** Milliseconds between two steps. */
  interval?: number;
  /** The part of a half swing that a step covers. */
  speed?: number;
}

const SPEED = 0.1;

/** Sways something to and fro along a line. @protocol */
export class BaseMovePlugin {
  private target: Place | null = null;
  private x = 0;
  private y = 0;
  private radius = 10;
  private angle = 0;
  private interval = 100;
  private step = 0;
  private phase = 0;
  private lastStep = 0;
  private readonly point: Place = { x: 0, y: 0 };

  registerTarget(target: Place | null | undefined, sway: Sway = {}, delay = 0): void {
    if (!target) return;
    this.target = target;
    this.x = sway.x || target.x;
    this.y = sway.y || target.y;
    this.radius = sway.radius || 10;
    this.angle = (sway.angle || 0) % 180;
    this.interval = sway.interval || 100;
    this.step = Math.PI * (Math.min(1, Math.max(0, sway.speed || 0)) || SPEED);
    this.phase = 0;
    this.lastStep = now();
    if (delay > 0) ClockManager.setTimeout(this.start, this, delay);
    else this.start();
  }

  unRegisterTarget(): void {
    this.target = null;
    App.enterFrame.unRegisteRender(this.update, this);
  }

  dispose(): void {
    this.unRegisterTarget();
  }

  private start(): void {
    if (this.target) App.enterFrame.registeRender(this.update, this);
  }

  private update(): void {
    if (!this.target || now() - this.lastStep < this.interval) return;
    this.lastStep = now();
    this.phase += this.step;
    const { x, y } = GMath2.getCirclePos2(
      this.x,
      this.y,
      Math.sin(this.phase) * this.radius,
      this.angle,
      this.point,
    );
    this.target.x = x;
    this.target.y = y;
  }
}
