import { ComConst } from '#core/tables/ComConst';
import { Container, Ease, type Point, Tween } from '#engine';
import { ImageIcon } from '#widgets/base/ImageIcon';

const COMET = 'emblem/comet.png';
/** Where its light is in the picture, and how large it is shown. */
const LIGHT = { anchorX: 168, anchorY: 32, scaleX: 0.62, scaleY: 0.62 };
const SIZE = 42;
/** Its size as it lands. */
const SMALL = 0.55;
/** How far its way bends outwards. */
const BEND = 130;

/** Goods that fly to where the player keeps them. */
export class GoodsFlight extends Container {
  /** Milliseconds on the way. */
  static readonly LASTS = 520;

  private part = 0;
  private readonly comet = this.addChild(new ImageIcon());
  private readonly icon = this.addChild(new ImageIcon());
  private from: Readonly<Point> | null = null;
  private to: () => Point = () => this.localToGlobal();
  private bend = 0;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    this.comet.source = ComConst.RES_URL + COMET;
    Object.assign(this.comet, LIGHT);
    Object.assign(this.icon, { width: SIZE, height: SIZE, x: -SIZE / 2, y: -SIZE / 2 });
  }

  /** `to` is asked on the way: the goal may move. */
  start(picture: string, from: Point, to: () => Point, delay: number, landed: () => void): void {
    this.icon.source = picture;
    Object.assign(this, { from, to, visible: false });
    // Around whatever lies between, on the side where there is more room.
    this.bend = (from.x < to().x ? 1 : -1) * BEND;
    Tween.get(this)
      .wait(delay)
      .set({ visible: true })
      .to({ way: 1 }, GoodsFlight.LASTS, Ease.cubicInOut)
      .call(() => {
        landed();
        this.dispose();
      });
  }

  get way(): number {
    return this.part;
  }

  set way(part: number) {
    this.part = part;
    if (!this.from) return;
    const [from, to] = [this.from, this.to()];
    const middle = { x: (from.x + to.x) / 2 + this.bend, y: (from.y + to.y) / 2 };
    const at = (axis: 'x' | 'y') =>
      (1 - part) ** 2 * from[axis] + 2 * part * (1 - part) * middle[axis] + part ** 2 * to[axis];
    const [x, y] = [at('x'), at('y')];
    this.comet.rotation = (Math.atan2(y - this.y, x - this.x) * 180) / Math.PI;
    this.comet.alpha = Math.min(1, 4 * part * (1.15 - part));
    this.x = x;
    this.y = y;
    this.icon.scaleX = this.icon.scaleY = 1;
    this.scaleX = this.scaleY = 1 - (1 - SMALL) * part;
  }

  override dispose(): void {
    if (this.disposed) return;
    this.comet.dispose();
    this.icon.dispose();
    super.dispose();
  }
}
