/*
 * Shares one sheet with SkillImpaleOne: items with an `impaleSpeed` above 0 fly there, the others
 * are played here. When the sheet has come, the view hides and sends off the moving part, which
 * calls `showFollow` at each place to break out. Such a call replays this same view from the
 * beginning, and when the last play is complete the view ends.
 */
import { GObj } from '#core/GObj';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import type { EffectSheetData } from './EffectSheetData.ts';
import { EffectSheetVO } from './EffectSheetVO.ts';
import { PassingEffect } from './PassingEffect.ts';
import { SkillImpaleOne } from './SkillImpaleOne.ts';

/** What breaks out of the ground again and again, wherever the moving part of its sheet has got to. */
export class SkillImpaleView extends PassingEffect {
  private way: readonly [sx: number, sy: number, tx: number, ty: number] = [0, 0, 0, 0];
  private last = false;

  shoot(key: string, sx: number, sy: number, tx: number, ty: number): void {
    this.way = [sx, sy, tx, ty];
    this.x = sx;
    this.y = sy;
    this.start(key, AvatarConsts.B_B, 1);
  }

  /** Breaks out once, at a point of the way. */
  showFollow(x: number, y: number, angle: number, last = false): void {
    this.x = x;
    this.y = y;
    this.rotation = angle + 90;
    this.last = last;
    this.visible = true;
    this.restart();
  }

  override update(): void {
    // Until the sheet comes the view is visible, so that the base class can give up a late one;
    // between two bursts it rests.
    if (this.visible) super.update();
  }

  protected override lookOf(sheet: EffectSheetData): EffectSheetVO | undefined {
    const look = super.lookOf(sheet);
    return look && new EffectSheetVO(look.items.filter((item) => item.impaleSpeed <= 0));
  }

  protected override completeHandler(sheet: EffectSheetData): void {
    super.completeHandler(sheet);
    if (!this.sheet) return;
    // Asks the base class, because its own `lookOf` has left out the moving items.
    const moving = super.lookOf(sheet)?.items.find((item) => item.impaleSpeed > 0);
    // Without a moving item nobody will call `showFollow`, so this play is already the last. Set
    // before the shot, as `showFollow` changes both.
    this.visible = this.last = !moving;
    if (moving) GObj.create(SkillImpaleOne).shoot(sheet.key, this.way, moving, this);
  }

  protected override complete(): void {
    this.visible = false;
    if (this.last) this.end();
  }
}
