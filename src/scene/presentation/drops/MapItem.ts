import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { Container, now } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { ImageIcon } from '#widgets/base/ImageIcon';

/** Until something that was thrown begins to move. */
const THROW_TIME = 200;
const ICON_SCALE = 0.25;

/** Goods that lie on the map, as a small icon. */
export class MapItem extends Container {
  /** Milliseconds to wait beyond the throw. */
  delay = 0;
  protected _id = 0;
  protected _count = 1;
  protected _sx = 0;
  protected _sy = 0;
  protected _tx = 0;
  protected _ty = 0;
  protected _enterFrame = 0;
  /** `GApp.timer` at which it begins to move. */
  protected startTime = 0;
  protected icon: ImageIcon | null = null;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  get id(): number {
    return this._id;
  }

  /** Shows goods at the first point. Goods that nobody knows leave nothing. */
  start(id: number, count: number, sx: number, sy: number, tx: number, ty: number, _index?: number): void {
    if (!id) return;
    Object.assign(this, { _id: id, _count: count || 1, _sx: sx, _sy: sy, _tx: tx, _ty: ty, x: sx, y: sy });
    this.startTime = now() + THROW_TIME + this.delay;
    const goods = Object.assign(new GoodsInfo(), { tid: id });
    if (goods.templateInfo) this.showGoods(goods);
    else GObj.disposeObject(this);
  }

  /** It lies still. */
  update(): void {}

  recycle(): void {
    this._enterFrame = this._id = this.delay = 0;
    this.alpha = this.scaleX = this.scaleY = 1;
    App.avatarLayer.unregisterEffect(this);
    this.removeFromParent();
    if (this.icon) this.icon.source = null;
  }

  override dispose(): void {
    if (this.disposed) return;
    this.recycle();
    super.dispose();
  }

  protected showGoods(goods: GoodsInfo): void {
    this.icon ??= this.addChild(new ImageIcon());
    this.icon.source = IconManager.getGoodsIconURL(goods.icon);
    this.icon.scaleX = this.icon.scaleY = ICON_SCALE;
    App.avatarLayer.registerEffect(this, true);
  }
}
