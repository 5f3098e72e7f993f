import { GConfig } from '#core/tables/GConfig';
import { GMath } from '#core/text/GMath';
import { now } from '#engine';
import { AvatarHelp } from '#widgets/figure/AvatarHelp';
import type { EffectSheetData } from './EffectSheetData.ts';
import { PassingEffect } from './PassingEffect.ts';

/** Shots are aimed at this height over the target. */
const AIM = 50;
/** The animation repeats until the flight ends. */
const ENDLESS = 9999;

/** Flies from one point to another. How, says `place`. */
export abstract class ShotView extends PassingEffect {
  protected sx = 0;
  protected sy = 0;
  protected tx = 0;
  protected ty = 0;
  /** How many frames of flight it needs. */
  protected flight = 0;
  /** Milliseconds of such a frame. */
  protected frameTime = GConfig.FRAME_TIME;

  override update(): void {
    if (!this.sheet) return;
    super.update();
    const frame = Math.floor((now() - this.startTime) / this.frameTime);
    if (frame <= this.flight) this.place(frame);
    else this.end();
  }

  /** Stands where the frame of its flight wants it. */
  protected abstract place(frame: number): void;

  /** Pixels a frame of flight. */
  protected speedOf(sheet: EffectSheetData): number {
    return sheet.shootSpeed ?? GConfig.SHOOT_SPEED;
  }

  protected launch(key: string, sx: number, sy: number, tx: number, ty: number): void {
    Object.assign(this, { sx, sy, tx, ty, x: sx, y: sy });
    this.start(key, AvatarHelp.getDirection8(sx, sy, tx, ty - AIM), ENDLESS);
  }

  protected override completeHandler(sheet: EffectSheetData): void {
    const { sx, sy, tx, ty } = this;
    this.flight = Math.ceil(GMath.distance(sx, sy, tx, ty) / this.speedOf(sheet));
    super.completeHandler(sheet);
  }
}
