import { Bitmap, Container } from '#engine';
import { EffectItemVO } from './EffectItemVO.ts';

const NOTHING = new EffectItemVO();

/** Shows one item of an effect: the layer is placed and scaled, the picture in it turned. */
export class EffectLayer extends Container {
  private readonly picture = this.addChild(new Bitmap());
  private item = NOTHING;
  /** Milliseconds a frame. */
  private interval = 1;
  private frame = -1;

  /** Answers when the item has ended, in milliseconds from the start of the effect. */
  play(item: EffectItemVO, interval: number): number {
    const { picture } = this;
    this.item = item;
    this.interval = item.time ? item.time / item.length : interval;
    this.x = item.x;
    this.y = item.y;
    this.scaleX = item.sx;
    this.scaleY = item.sy;
    picture.anchorX = -item.left;
    picture.anchorY = -item.top;
    picture.rotation = item.angle;
    picture.alpha = item.alpha;
    picture.blendMode = item.bm;
    this.visible = true;
    return item.delay + this.interval * item.length;
  }

  /** Shows the moment of the item that is due at this time of the effect. */
  show(time: number): void {
    const { item } = this;
    const passed = time - item.delay;
    const frame = Math.floor(passed / this.interval);
    if (item.movex || item.movey) this.move(passed / (this.interval * item.length));
    if (frame === this.frame) return;
    this.frame = frame;
    this.picture.texture = item.ttfs[frame];
  }

  /** The next frame is drawn afresh. */
  clear(): void {
    this.frame = -1;
    this.picture.texture = null;
  }

  private move(part: number): void {
    const way = Math.min(1, Math.max(0, part));
    this.x = this.item.x + this.item.movex * way;
    this.y = this.item.y + this.item.movey * way;
  }
}
