import { App } from '#core/App';
import { type DisplayObject, Image, leavePicture, registerPart } from '#engine';

/** It lifts off. */
const LIFT = { look: { y: -40, scale: 1.12, alpha: 0 }, ms: 500 } as const;

/** The lid over a piece of a painting. Where a piece lies open, it still takes the taps for the shape of the piece. */
export class EightTrigramsMaskItem extends Image {
  private group = 0;
  part = 0;

  constructor() {
    super();
    this.pixelHitTest = true;
  }

  setSubType(group: number, part: number): void {
    const isLid = App.eightTrigramsManager.getUpgradeStar(part) <= 0;
    const isLifted = this.group === group && this.alpha > 0 && !isLid;
    if (isLifted && this.parent) leavePicture(this, this.parent, LIFT.look, LIFT);
    Object.assign(this, { group, part, alpha: isLid ? 1 : 0 });
  }

  /** Before its picture is there it has no shape, and all lids lie on each other. */
  protected override hit(x: number, y: number): DisplayObject | null {
    return this.texture && super.hit(x, y);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    EightTrigramsMaskItem: EightTrigramsMaskItem;
  }
}

registerPart('EightTrigramsMaskItem', EightTrigramsMaskItem);
