/*
 * Flies a shot straight from its start to its target. `shoot` fixes the way and turns the view;
 * the steps in x and y follow when the sheet has come, because the sheet may set the speed.
 */
import { GMath } from '#core/text/GMath';
import type { EffectSheetData } from './EffectSheetData.ts';
import { ShotView } from './ShotView.ts';

/** Flies straight, its point ahead. */
export class SkillShootView extends ShotView {
  private stepX = 0;
  private stepY = 0;

  shoot(key: string, sx: number, sy: number, tx: number, ty: number): void {
    this.launch(key, sx, sy, tx, ty);
    this.rotation = GMath.angle(sx, sy, tx, ty);
  }

  protected override completeHandler(sheet: EffectSheetData): void {
    const angle = Math.atan2(this.ty - this.sy, this.tx - this.sx);
    this.stepX = this.speedOf(sheet) * Math.cos(angle);
    this.stepY = this.speedOf(sheet) * Math.sin(angle);
    super.completeHandler(sheet);
  }

  protected override place(frame: number): void {
    // Reckoned from the start and not added up, so that a frame skipped by a slow update costs no
    // distance.
    this.x = this.sx + frame * this.stepX;
    this.y = this.sy + frame * this.stepY;
  }
}
