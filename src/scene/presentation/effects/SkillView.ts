import { now } from '#engine';
import type { Direction } from '#widgets/figure/AvatarHelp';
import type { EffectSheetData } from './EffectSheetData.ts';
import { PassingEffect } from './PassingEffect.ts';

interface Caster {
  readonly x: number;
  readonly footy: number;
}

/** Milliseconds and pixels within which nobody could tell two of a kind apart. */
const SAME_TIME = 90;
const SAME_PLACE = 12;

/** Plays once at a point of the map. */
export class SkillView extends PassingEffect {
  /** The newest of each kind. */
  private static readonly newest = new Map<string, SkillView>();
  private caster: Caster | null = null;

  /** Many foes may strike at the same moment; one burst on the victim says as much as ten. */
  static isCovered(key: string, x: number, y: number): boolean {
    const view = SkillView.newest.get(key);
    return (
      view?.key === key &&
      now() - view.askedAt < SAME_TIME &&
      Math.abs(view.x - x) < SAME_PLACE &&
      Math.abs(view.y - y) < SAME_PLACE
    );
  }

  /** Items that follow stay with the caster. */
  play(key: string, direction: Direction, x: number, y: number, caster: Caster | null = null): void {
    this.x = x;
    this.y = y;
    this.caster = caster;
    this.start(key, direction, 1);
    SkillView.newest.set(key, this);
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
