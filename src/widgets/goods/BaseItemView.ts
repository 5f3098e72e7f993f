import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { NumberUtil } from '#core/text/NumberUtil';
import type { DisplayObject, Image, Label } from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import { IconManager } from '../base/IconManager.ts';
import type { ImageIcon } from '../base/ImageIcon.ts';

/** The square that shows one goods: its icon, its quality and its count. */
export class BaseItemView extends BaseUI {
  declare iconDisplay: ImageIcon;
  declare qualityDisplay: Image;
  declare numTxt: Label;
  declare redPoint: DisplayObject;
  declare newImg: DisplayObject;
  private _data: GoodsInfo | null = null;

  get data(): GoodsInfo | null {
    return this._data;
  }

  set data(goods: GoodsInfo | null | undefined) {
    this._data = goods ?? null;
    this.initData();
  }

  set showRedPoint(shown: boolean) {
    this.redPoint.visible = shown;
  }

  override initData(): void {
    if (!this.initFinish) return;
    const goods = this._data;
    this.iconDisplay.source = goods ? IconManager.getGoodsIconURL(goods.templateInfo?.icon) : null;
    this.qualityDisplay.source = GoodsQuality.getQualityTexture(goods?.quality ?? 1);
    this.updateNumTxt();
  }

  updateNumTxt(): void {
    const count = this._data?.count ?? 0;
    this.numTxt.text = count > 1 ? NumberUtil.goodsCount(count) : '';
  }
}
