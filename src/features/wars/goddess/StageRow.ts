/*
 * Draws nine circles in a row, redrawing the whole row from the stored stage and colour. Calls to
 * show before initFinish only store these values for a later drawing.
 */
import { Shape } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

const STAGES = 9;
const [RADIUS, WIDTH] = [11, 46];
const FAINT = 0.22;

/** The stages of a goddess as lights on a line: behind her, now, and still to come. */
export class StageRow extends BaseUI {
  private readonly line = new Shape();
  private reached = 0;
  private light = 0xffffff;

  override initView(): void {
    this.addChild(this.line);
    this.draw();
  }

  show(reached: number, light: number): void {
    Object.assign(this, { reached, light });
    if (this.initFinish) this.draw();
  }

  private draw(): void {
    const { line, reached, light } = this;
    line.clear();
    // Centres lie at 15, 61 and so on up to 383. The halo around the current place has radius 15,
    // so it just touches the edge at place 0.
    for (let place = 0; place < STAGES; place++) {
      const x = RADIUS + 4 + place * WIDTH;
      if (place === reached) line.fillCircle(x, RADIUS + 4, RADIUS + 4, light, FAINT + 0.1);
      line.fillCircle(
        x,
        RADIUS + 4,
        place === reached ? RADIUS : RADIUS * 0.7,
        light,
        place > reached ? FAINT : 1,
      );
    }
  }
}
