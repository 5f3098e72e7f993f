import { Bitmap, Container, Rectangle, type Texture } from '#engine';
import { look } from '../base/look.ts';

const WIDTH = 424;
const HEIGHT = 6;
/** Of the highlight at the leading edge, at most. */
const TIP = 54;

export interface BarPictures {
  back?: Texture;
  fill?: Texture;
  tip?: Texture;
}

/** A thin bar with a highlight at its leading edge. What has no picture is drawn. */
export class LoadingBar extends Container {
  private readonly fill: Bitmap | Rectangle;
  private readonly tip: Bitmap | Rectangle;

  constructor({ back, fill, tip }: BarPictures) {
    super();
    this.touchEnabled = this.touchChildren = false;
    this.width = WIDTH;
    this.height = HEIGHT;
    const track = picture(back, { color: look.card, lineColor: look.cardLine });
    this.fill = picture(fill, { color: look.jadeTo, colorTo: look.jade });
    this.tip = picture(tip, { color: 0x9fdcc9, fillAlpha: 0.6 });
    track.width = WIDTH;
    for (const part of [track, this.fill, this.tip]) this.addChild(part);
    this.show(0);
  }

  /** Fills the bar to a percentage. */
  show(percent: number): void {
    const width = Math.min(WIDTH, Math.floor(WIDTH * percent * 0.01));
    this.fill.width = width;
    this.tip.width = Math.min(width, TIP);
    this.tip.x = width - this.tip.width;
    this.fill.visible = this.tip.visible = width > 0;
  }
}

function picture(texture: Texture | undefined, drawn: Partial<Rectangle>): Bitmap | Rectangle {
  const part = texture
    ? new Bitmap(texture)
    : Object.assign(new Rectangle(), { radius: HEIGHT / 2, ...drawn });
  part.height = HEIGHT;
  return part;
}
