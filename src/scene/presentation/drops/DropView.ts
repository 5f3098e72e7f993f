import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { ComConst } from '#core/tables/ComConst';
import { FileConst } from '#core/tables/FileConst';
import { PathConst } from '#core/tables/PathConst';
import { GEase } from '#core/visual/GEase';
import { Container } from '#engine';
import { ImageIcon } from '#widgets/base/ImageIcon';
import { isDue } from '../../isDue.ts';
import { MapItem } from './MapItem.ts';

/** Frames from the kill to the ground, of the hop there, and to the player. */
const FALL = 24;
const HOP = 12;
const HOME = 22;
/** How far above its ends a way leads, and how high the hop goes. */
const ARC = 70;
const HOP_HEIGHT = 16;
/** Goods that are picked up together leave one after the other. */
const QUEUE = 6;
const QUEUE_FRAMES = 3;
const BEST_QUALITY = 7;

/** Goods that fall out of a foe, lie in a light of their quality, and fly to whoever picks them up. */
export class DropView extends MapItem {
  private static thrown = 0;

  private readonly light = this.addChild(new ImageIcon());
  private readonly body = this.addChild(new Container());
  private readonly plate = this.body.addChild(new ImageIcon());
  private readonly place = DropView.thrown++ % QUEUE;
  /** What happens at present; nothing while it lies. */
  private motion: (() => void) | null = null;

  constructor() {
    super();
    for (const icon of [this.light, this.plate]) keepCentred(icon);
  }

  override update(): void {
    this.motion?.();
  }

  /** Flies to the point and ends there. */
  inBag(x: number, y: number): void {
    if (!this._id) return;
    Object.assign(this, { _sx: this.x, _sy: this.y, _tx: x, _ty: y });
    this._enterFrame = -this.place * QUEUE_FRAMES;
    this.light.visible = false;
    this.visible = true;
    this.motion = this.flyHome;
    // Over the heads from now on.
    App.avatarLayer.registerEffect(this);
  }

  override recycle(): void {
    super.recycle();
    this.motion = null;
    this.visible = true;
    this.light.source = this.plate.source = null;
  }

  protected override showGoods(goods: GoodsInfo): void {
    super.showGoods(goods);
    const { light, plate, body, icon } = this;
    const quality = Math.min(Math.max(goods.quality, 1), BEST_QUALITY);
    light.source = addressOf(`light_${quality}`);
    plate.source = addressOf(`plate_${quality}`);
    if (icon && icon.parent !== body) keepCentred(body.addChild(icon));
    body.y = 0;
    light.visible = this.visible = false;
    this.motion = this.fall;
  }

  private fall(): void {
    if (!isDue(this.startTime)) return;
    this.visible = true;
    const part = ++this._enterFrame / FALL;
    this.fly(Math.min(1, part));
    this.scaleX = this.scaleY = Math.min(1, 0.4 + part);
    if (part < 1) return;
    this._enterFrame = 0;
    this.light.visible = true;
    this.motion = this.hop;
  }

  private hop(): void {
    const part = ++this._enterFrame / HOP;
    this.body.y = -HOP_HEIGHT * 4 * part * (1 - part);
    if (part >= 1) this.motion = null;
  }

  /** Slowly at first, as if it had to make up its mind. */
  private flyHome(): void {
    const part = Math.max(0, ++this._enterFrame) / HOME;
    this.fly(part ** 2);
    this.scaleX = this.scaleY = 1 - part ** 3 * 0.6;
    if (part >= 1) GObj.disposeObject(this);
  }

  private fly(part: number): void {
    const { _sx, _sy, _tx, _ty } = this;
    this.x = GEase.bezier(_sx, (_sx + _tx) / 2, _tx, part);
    this.y = GEase.bezier(_sy, Math.min(_sy, _ty) - ARC, _ty, part);
  }
}

const addressOf = (name: string) => ComConst.RES_URL + PathConst.PATH_DROP + name + FileConst.png;

function keepCentred(icon: ImageIcon): void {
  icon.loadCompleteCall(() => {
    icon.anchorX = (icon.texture?.width ?? 0) / 2;
    icon.anchorY = (icon.texture?.height ?? 0) / 2;
  });
}
