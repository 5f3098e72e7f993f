/*
 * A lantern with a box that falls over the archery range. It knows its size, its speed and where
 * it will be after some steps, which the range uses to move it, to test hits and to aim. The range
 * calls `burst` on a hit, after which the box removes itself.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { EffectData } from '#core/tables/EffectData';
import { later } from '#core/time/later';
import { Events, type Image } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { FittedEffect } from '#widgets/goods/FittedEffect';
import { qualityOf } from './activities.ts';

const SIZE = 85;
const SPEED = 2;
const GONE_MS = 150;
/** The colours of the lanterns that carry the boxes, by their quality. */
const LANTERNS: Record<number, string> = { 3: 'blue', 4: 'violet', 5: 'gold', 6: 'red' };

/** A box that falls over the range. */
export class ArcheryItem extends BaseUI {
  declare boxImg: Image;

  constructor(readonly bag: FunnyBagData) {
    super('ArcheryItem');
    this.width = this.height = SIZE;
    // Boxes take no touches, so that a tap on one counts as a tap on the range.
    this.touchEnabled = this.touchChildren = false;
    this.completeSkin();
    const { parts } = this;
    // Shows the lantern whose quality is that of the bag and hides the others.
    for (const [quality, colour] of Object.entries(LANTERNS))
      parts[`${colour}Lantern`].visible = Number(quality) === qualityOf(bag);
  }

  get speed(): number {
    // Pixels per step, from the bag's first condition. A missing value or 0 gives 2, so a box
    // cannot hang still.
    return this.bag.conditionList[0]?.p2 || SPEED;
  }

  /** Whether a point lies on it. */
  isHitAt(x: number, y: number): boolean {
    // The field is 80 pixels wide and high, with its edges left out: at `x` 100 it takes points
    // between 100 and 180.
    return this.x < x && x < this.x + SIZE - 5 && this.y < y && y < this.y + SIZE - 5;
  }

  /** Where it will be after so many steps. */
  middleAfter(steps: number): { x: number; y: number } {
    return { x: this.x + SIZE / 2, y: this.y + SIZE / 2 + steps * this.speed };
  }

  /**
   * Goes at the end of the effect or after 150 milliseconds, whichever is first.
   */
  burst(): void {
    const halo = this.addChildAt(new FittedEffect(), 2);
    Object.assign(halo, { left: -10, right: -10, top: -10, bottom: -10 });
    halo.addEventListener(Events.COMPLETE, () => this.dispose());
    halo.start(EffectData.APERTURE_MC, undefined, 1);
    later(this, GONE_MS, () => this.dispose());
  }

  private get parts(): Record<string, { visible: boolean }> {
    return this as never;
  }
}
