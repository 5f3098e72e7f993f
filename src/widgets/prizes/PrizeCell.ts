import type { GoodsInfo } from '#core/data/GoodsInfo';
import { EffectData } from '#core/tables/EffectData';
import { type DisplayObject, Events, motion } from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import { FittedEffect } from '../goods/FittedEffect.ts';
import type { GoodsItemView } from '../goods/GoodsItemView.ts';

/** How far the burst around a won prize reaches. */
const REACH = 14;

/** A prize on a ring or a wheel: it can be lit, and shines when it is won. */
export class PrizeCell extends BaseUI {
  declare item: GoodsItemView;
  declare litImg: DisplayObject;
  declare goneImg: DisplayObject;
  private _goodsData: GoodsInfo | null = null;
  private _selected = false;
  private _gone = false;

  get goodsData(): GoodsInfo | null {
    return this._goodsData;
  }

  set goodsData(goods: GoodsInfo | null) {
    this._goodsData = goods;
    this.show();
  }

  /** The light is here. */
  get selected(): boolean {
    return this._selected;
  }

  set selected(lit: boolean) {
    this._selected = lit;
    this.show();
  }

  /** Won by the player, and not to be won again. */
  get gone(): boolean {
    return this._gone;
  }

  set gone(gone: boolean) {
    this._gone = gone;
    this.show();
  }

  override initData(): void {
    this.show();
  }

  playWinning(): void {
    this.selected = true;
    motion.pulse(this, { scale: 1.18 }, { ms: 480 });
    const burst = this.addChild(new FittedEffect());
    Object.assign(burst, { left: -REACH, right: -REACH, top: -REACH, bottom: -REACH });
    burst.addEventListener(Events.COMPLETE, burst.dispose, burst);
    burst.start(EffectData.AWARD_MC, undefined, 1);
  }

  private show(): void {
    if (!this.initFinish) return;
    const { item, litImg, goneImg, _goodsData: goods, _selected, _gone } = this;
    if (item.data !== goods) item.data = goods;
    litImg.visible = _selected && !_gone;
    goneImg.visible = _gone;
    item.alpha = _gone ? 0.35 : 1;
  }
}
