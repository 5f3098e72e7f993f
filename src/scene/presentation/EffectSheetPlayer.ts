import { AvatarConsts } from '#core/tables/AvatarConsts';
import { Container, now } from '#engine';
import type { Direction } from '#widgets/figure/AvatarHelp';

/** Plays an effect sheet in one direction, for so many times. What comes at the end of each time is up to its kind. */
export class EffectSheetPlayer extends Container {
  protected readonly maxCount: number = 99;
  /** Milliseconds a frame. */
  protected playInterval = 100;
  protected startTime = 0;
  /** How many times are left. */
  protected loops = 0;
  protected key = '';
  protected direction: Direction = AvatarConsts.B_B;

  /** Begins from the start. Without a number of times it never ends. */
  start(key: string, direction: Direction = AvatarConsts.B_B, loop = 0): void {
    this.key = key;
    this.direction = direction;
    this.startTime = now();
    this.loops = loop > 0 ? loop : this.maxCount;
  }

  /** Once more from the start; the next frame is drawn afresh. */
  protected restart(): void {
    this.startTime = now();
    this.loops = this.maxCount;
  }

  /** Shows the frames that are due; `complete` runs after the last one. */
  update(): void {}

  register(): void {}

  unregister(): void {}

  recycle(): void {
    this.unregister();
    this.removeFromParent();
    this.key = '';
  }

  override dispose(): void {
    if (this.disposed) return;
    this.recycle();
    super.dispose();
  }

  protected complete(): void {}
}
