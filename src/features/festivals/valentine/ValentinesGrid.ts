import { goodsList } from '#core/data/goodsList';
import { type DisplayObject, Events, type Image } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';

const PASSED = 0.35;

/** A cell of the board: what lies there, and whether the player is there or has been. */
export class ValentinesGrid extends BaseUI {
  declare item: GoodsItemView;
  declare stoneImg: DisplayObject;
  /** On the first and the last cell, where no goods lie. */
  declare signImg: Image;
  /** From 1 on. */
  index = 0;
  /** Runs when the player comes here. */
  entered?: () => void;
  /** Runs at a tap on the sign. */
  asked?: () => void;
  private _hit = false;
  private isPassed = false;
  private _goodsStr = '';
  private _sign = '';

  set goodsStr(goods: string) {
    this._goodsStr = goods;
    this.update();
  }

  get goodsStr(): string {
    return this._goodsStr;
  }

  /** A picture in the place of goods. */
  set sign(sign: string) {
    this._sign = sign;
    this.update();
  }

  get isHit(): boolean {
    return this._hit;
  }

  /** The player stands here, or has gone on. */
  set isHit(isHere: boolean) {
    this._hit = isHere;
    this.isPassed = !isHere;
    this.update();
    if (isHere) this.entered?.();
  }

  /** Nobody has been here. On the first cell, with the flag, the player begins. */
  reset(begins = false): void {
    this._hit = begins;
    this.isPassed = false;
    this.update();
    if (begins) this.entered?.();
  }

  override initEvent(): void {
    this.signImg.addEventListener(Events.TOUCH_TAP, () => this.asked?.());
  }

  override initData(): void {
    this.update();
  }

  private update(): void {
    if (!this.initFinish) return;
    const { item, stoneImg, signImg, _goodsStr, _sign, isPassed, _hit } = this;
    const [goods] = _sign ? [] : goodsList(_goodsStr);
    showPart(item, !!goods);
    if (goods) item.data = goods;
    signImg.source = _sign || null;
    item.alpha = signImg.alpha = isPassed ? PASSED : 1;
    stoneImg.alpha = _hit ? 1 : 0;
  }
}
