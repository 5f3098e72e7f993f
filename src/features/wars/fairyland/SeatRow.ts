/*
 * Draws ten round lights in two rows of five and dims those beyond the number taken; colour and
 * number are kept, so both can be set before initView() makes the lights.
 */
import { Rectangle } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

const SEATS = 10;
const SIZE = 20;
const GAP = 6;
const FREE = 0.16;

/** The places of one camp: they light up as players come. */
export class SeatRow extends BaseUI {
  private readonly lights: Rectangle[] = [];
  private tint = 0xffffff;
  private taken = 0;

  set color(color: number) {
    this.tint = color;
    for (const light of this.lights) light.color = color;
  }

  override initView(): void {
    for (let index = 0; index < SEATS; index++) {
      const light = new Rectangle();
      Object.assign(light, { width: SIZE, height: SIZE, radius: SIZE / 2, color: this.tint });
      // Index 7 comes to column 2 of the second row: x is 2 * 26 = 52, y is 26.
      light.x = (index % 5) * (SIZE + GAP);
      light.y = Math.floor(index / 5) * (SIZE + GAP);
      this.lights.push(this.addChild(light));
    }
    this.show(this.taken);
  }

  show(taken: number): void {
    this.taken = taken;
    for (const [index, light] of this.lights.entries()) light.alpha = index < taken ? 1 : FREE;
  }
}
