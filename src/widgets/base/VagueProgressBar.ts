/*
 * The count outlives a change of the row: setting the row up again relights its pictures from the
 * last count, so the two calls may come in either order.
 */
import { columns, Group, Image } from '#engine';

/** Progress as a row of pictures, lit and unlit. */
export class VagueProgressBar extends Group {
  private lit = '';
  private unlit = '';
  /** How much each picture stands for. */
  private worth = 1;
  private count = 0;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  setData(pictures: number, gap: number, lit: string, unlit: string, worth = 1): void {
    Object.assign(this, { lit, unlit, worth });
    this.layout = columns({ gap });
    while (this.numChildren > pictures) this.getChildAt(pictures)?.dispose();
    while (this.numChildren < pictures) this.addChild(new Image());
    this.setProgressByCount(this.count);
  }

  setProgressByCount(count: number): void {
    this.count = count;
    // A picture lights once the count covers it whole: at a worth of 10, a count of 25 lights two.
    for (const [index, picture] of this.children.entries())
      (picture as Image).source = (index + 1) * this.worth <= count ? this.lit : this.unlit;
  }
}
