import { App } from '#core/App';
import { GConfig } from '#core/tables/GConfig';
import { StaticData } from '#core/tables/StaticData';
import { motion, now } from '#engine';
import { ActionBase } from '../../ActionBase.ts';
import { ActionConst } from '../../ActionConst.ts';
import type { BaseScene } from '../../BaseScene.ts';
import { isDue } from '../../isDue.ts';

/** Milliseconds of a shake that doesn't say how long it is. */
const USUAL = 264;
/** Frames from one move to the next. */
const SHAKE_FRAME = 2;
/** The strong shake: the moves of a round, how many rounds, and the milliseconds between them. */
const ROUND = [
  [1, -1],
  [0, 1],
  [-1, -1],
  [0, 1],
] as const;
const ROUNDS = 3;
const PAUSE = 140;

/**
 * Shakes the map, and leaves it where it was. In place of a target it takes the range in pixels and a delay in
 * milliseconds; `data` is its length.
 */
export class ActionShake extends ActionBase<number> {
  private startTime = 0;
  private ticks = 0;
  /** Moves made, and how many there will be. */
  private steps = 0;
  private most = 0;
  /** What was shaken, and how far off it is now. */
  private scene: BaseScene | null = null;
  private x = 0;
  private y = 0;

  override get type(): number {
    return ActionConst.SHAKE;
  }

  override start(...values: Parameters<ActionBase<number>['start']>): void {
    const [, , delay] = values;
    const frames = Math.trunc((this.data || USUAL) / GConfig.FRAME_TIME);
    this.most = 2 * Math.trunc(frames / 4) || 2;
    this.startTime = now() + delay;
    this.ticks = this.steps = this.x = this.y = 0;
    // Whoever asks for less motion sees the map stand still.
    this.scene = motion.isSeen && !motion.isWanted ? null : App.scene.scene;
    super.start(...values);
  }

  override update(): void {
    if (this.isWaiting) return;
    this.ticks++;
    if (this.ticks % SHAKE_FRAME) return;
    if (this.steps >= this.most) {
      this.end();
      return;
    }
    this.steps++;
    const way = this.steps % 2 ? this._tx : -this._tx;
    this.shake(way, way);
  }

  /** One move of the strong shake. */
  bigShake(): void {
    if (this.isWaiting) return;
    const [dx, dy] = ROUND[this.steps % ROUND.length];
    this.steps++;
    this.shake(dx * StaticData.SHAKE_BIG_RANKE, dy * StaticData.SHAKE_BIG_RANKE);
    if (this.steps >= ROUNDS * ROUND.length) this.end();
    else if (this.steps % ROUND.length === 0) this.startTime = now() + PAUSE;
  }

  /** Ended too early, it puts the map back. */
  override recycle(): void {
    if (this.x || this.y) this.shake(-this.x, -this.y);
    this.scene = null;
    super.recycle();
  }

  /** Its moment has not come, or there is nothing to shake, which ends it. */
  private get isWaiting(): boolean {
    if (App.scene.scene && this.scene === App.scene.scene) return !isDue(this.startTime);
    this.end();
    return true;
  }

  private shake(dx: number, dy: number): void {
    this.x += dx;
    this.y += dy;
    this.scene?.shake(dx, dy);
  }
}
