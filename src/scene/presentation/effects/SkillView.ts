import type { Direction } from '#widgets/figure/AvatarHelp';
import type { EffectSheetData } from './EffectSheetData.ts';
import { PassingEffect } from './PassingEffect.ts';

interface Caster {
  readonly x: number;
  readonly footy: number;
}

/** Plays once at a point of the map. */
export class SkillView extends PassingEffect {
  private caster: Caster | null = null;

  /** Items that follow stay with the caster. */
  play(key: string, direction: Direction, x: number, y: number, caster: Caster | null = null): void {
    this.x = x;
    this.y = y;
    this.caster = caster;
    this.start(key, direction, 1);
  }

  override update(): void {
    const { caster } = this;
    if (caster) {
      this.x = caster.x;
      this.y = caster.footy;
    }
    super.update();
  }

  override recycle(): void {
    super.recycle();
    this.caster = null;
  }

  protected override completeHandler(sheet: EffectSheetData): void {
    super.completeHandler(sheet);
    if (!this.sheet?.items.some((item) => item.follow)) this.caster = null;
  }

  protected override complete(): void {
    this.end();
  }
}
