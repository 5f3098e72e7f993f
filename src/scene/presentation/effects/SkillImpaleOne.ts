/*
 * Flies the moving part of an impale in a straight line and tells its follower where to break out.
 * `shoot` has to come first, because the speed and the places are worked out from the item that it
 * is given. While the flight lasts, `place` counts the stretches that lie behind it, and the end
 * reports the target itself.
 */
import { GMath } from '#core/text/GMath';
import type { EffectItemVO } from './EffectItemVO.ts';
import type { EffectSheetData } from './EffectSheetData.ts';
import { EffectSheetVO } from './EffectSheetVO.ts';
import { ShotView } from './ShotView.ts';

interface Follower {
  showFollow(x: number, y: number, angle: number, last?: boolean): void;
}

/** The moving part of an impale. What follows breaks out behind it at every `impaleDis` pixels, and at the target. */
export class SkillImpaleOne extends ShotView {
  private follower: Follower | null = null;
  private impale: EffectItemVO | null = null;
  private angle = 0;
  private count = 0;

  shoot(
    key: string,
    [sx, sy, tx, ty]: readonly [number, number, number, number],
    impale: EffectItemVO,
    follower: Follower,
  ): void {
    // Set before the launch: a sheet that is there already may complete within it and ask for the
    // speed.
    this.follower = follower;
    this.impale = impale;
    this.count = 0;
    this.angle = GMath.angle(sx, sy, tx, ty);
    this.launch(key, sx, sy, tx, ty);
    this.rotation = this.angle;
  }

  override recycle(): void {
    super.recycle();
    this.follower = this.impale = null;
  }

  protected override lookOf(sheet: EffectSheetData): EffectSheetVO | undefined {
    const look = super.lookOf(sheet);
    return look && new EffectSheetVO(look.items.filter((item) => item.impaleSpeed > 0));
  }

  protected override speedOf(): number {
    return this.impale!.impaleSpeed;
  }

  protected override place(frame: number): void {
    const { impaleDis, impaleSpeed, impaleCount } = this.impale!;
    // A way of no length has a flight of 0; the part then stays 0 instead of 0 / 0.
    const part = this.flight && frame / this.flight;
    this.x = this.sx + (this.tx - this.sx) * part;
    this.y = this.sy + (this.ty - this.sy) * part;
    // With a speed of 20 and a distance of 60, frame 3 gives 1 and frame 6 gives 2. If an update
    // skips several stretches, they make one call. A distance of 0 gives none on the way, and an
    // `impaleCount` of 0 sets no limit.
    const due = impaleDis && Math.floor((frame * impaleSpeed) / impaleDis);
    if (due <= this.count || (impaleCount && this.count >= impaleCount)) return;
    this.count = due;
    this.follower?.showFollow(this.x, this.y, this.angle);
  }

  protected override end(): void {
    // Told first, because recycling clears the follower.
    this.follower?.showFollow(this.tx, this.ty, this.angle, true);
    super.end();
  }
}
