import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GConfig } from '#core/tables/GConfig';
import { GMath } from '#core/text/GMath';
import { GEase } from '#core/visual/GEase';
import { SkillAction } from '../SkillAction.ts';
import { ShotView } from './ShotView.ts';

/** Against the speed of a straight shot, and how high it rises for each pixel of its way. */
const SLOWER = 0.8;
const RISE = 0.8;

/** Flies in an arc and leaves a trail of other effects. */
export class SkillParabolaView extends ShotView {
  protected override frameTime = 16.5;
  private trail: readonly string[] = [];
  private cx = 0;
  private cy = 0;

  shoot(key: string, sx: number, sy: number, tx: number, ty: number, trail: readonly string[] = []): void {
    this.trail = trail;
    this.cx = sx + 0.6 * (tx - sx);
    this.cy = Math.min(sy, ty) - Math.abs(RISE * (tx - sx));
    this.launch(key, sx, sy, tx, ty);
  }

  protected override speedOf(): number {
    return SLOWER * GConfig.SHOOT_SPEED;
  }

  protected override place(frame: number): void {
    const part = this.flight && frame / this.flight;
    const { x, y } = this;
    this.x = GEase.bezier(this.sx, this.cx, this.tx, part);
    this.y = GEase.bezier(this.sy, this.cy, this.ty, part);
    // Its point stays ahead.
    if (this.x !== x || this.y !== y) this.rotation = GMath.angle(x, y, this.x, this.y);
    const { length } = this.trail;
    if (!length) return;
    const key = this.trail[Math.floor(Math.random() * length)];
    SkillAction.do(key, AvatarConsts.B_B, this.x, this.y, this.tx, this.ty);
  }
}
