import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { GObj } from '#core/GObj';
import { neighbour } from '#core/neighbours';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type DisplayObject, Image, type Label, parseMarkup } from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import { IconManager } from '../base/IconManager.ts';
import type { ImageIcon } from '../base/ImageIcon.ts';
import { shrinkToFit } from '../base/shrinkToFit.ts';
import { FittedEffect } from './FittedEffect.ts';
import { isBetterGear } from './isBetterGear.ts';
import { qualityBorders } from './qualityBorders.ts';

/** The frame of an empty cell. */
const PLAIN = 'core_json.quality_1_png';
/** The effect lies over frame and icon, and under the count. */
const OVER_ICON = 2;
/** What a count leaves free of the cell's width. */
const COUNT_MARGIN = 9;
/** How far up lists and groups may draw the cell smaller than it is. */
const AROUND = 5;

/** Signs that few cells carry; each is made when it is first needed. */
const MARKS = {
  lock: { source: 'goods_json.cell_lock_png', width: 20, height: 20, right: 2, top: 2 },
  /** Beats what the player wears. */
  better: { source: 'goods_json.cell_better_png', width: 20, height: 20, left: 3, bottom: 3 },
  /** The reward counts twice. */
  double: { source: 'goods_json.cell_double_png', width: 24, height: 15, left: -2, top: -3 },
};

const bags = neighbour('goods', {
  getGoodsCountByGoodsId: (_tid: number): number => 0,
});

/** The square that shows one goods: its icon, a frame in the colour of its quality, its count, and what marks it. */
export class BaseItemView extends BaseUI {
  declare iconDisplay: ImageIcon;
  declare qualityDisplay: Image;
  declare numTxt: Label;
  declare redPoint: DisplayObject;
  /** For screens that tell what is new. */
  declare newImg: DisplayObject;

  private _data: GoodsInfo | null = null;
  private _showNumTxt = true;
  private _showEffect = true;
  private _showQuality = true;
  private _specialNumTxt = '';
  private _showRedPoint = false;
  private _showLock = false;
  private countColor = 0;
  /** The borders that this cell has worn, by their names. */
  private readonly effects = new Map<string, FittedEffect>();
  private readonly marks = new Map<keyof typeof MARKS, Image>();

  get data(): GoodsInfo | null {
    return this._data;
  }

  /** The same record again shows what has changed in it; none empties the cell. */
  set data(goods: GoodsInfo | null | undefined) {
    this._data = goods ?? null;
    this.initData();
  }

  set showNumTxt(shown: boolean) {
    this._showNumTxt = shown;
    this.updateNumTxt();
  }

  /** Off: also the best goods have a frame that rests. */
  set showEffect(shown: boolean) {
    this._showEffect = shown;
    this.initData();
  }

  /** Off: an empty cell has no frame. */
  set showQuality(shown: boolean) {
    this._showQuality = shown;
    this.initData();
  }

  /** Markup in place of the count. */
  set specialNumTxt(text: string) {
    this._specialNumTxt = text;
    this.updateNumTxt();
  }

  set showRedPoint(shown: boolean) {
    this._showRedPoint = shown;
    this.updateMarks();
  }

  set showLock(shown: boolean) {
    this._showLock = shown;
    this.updateMarks();
  }

  override initView(): void {
    this.countColor = this.numTxt.textColor;
  }

  override initData(): void {
    if (!this.initFinish) return;
    const goods = this._data;
    this.iconDisplay.source = goods && IconManager.getGoodsIconURL(goods.templateInfo?.icon);
    this.showIconView(goods !== null);
    this.updateNumTxt();
    this.updateMarks();
  }

  /** Shows icon and frame of the goods, or an empty cell. */
  showIconView(shown: boolean): void {
    if (!this.initFinish) return;
    const goods = this._data;
    this.iconDisplay.visible = shown;
    if (shown && goods) this.qualityDisplay.source = GoodsQuality.getQualityTexture(goods.quality);
    else this.qualityDisplay.source = this._showQuality ? PLAIN : null;
    if (shown) this.updateEffect();
    else this.clearEffect();
  }

  updateNumTxt(): void {
    const goods = this._data;
    if (!this.initFinish) return;
    const { numTxt } = this;
    numTxt.textColor = this.countColor;
    let shorter = '';
    if (!goods || !this._showNumTxt) numTxt.text = '';
    else if (this._specialNumTxt) numTxt.textFlow = parseMarkup(this._specialNumTxt);
    else if (goods.needCount) shorter = this.showNeed(goods.tid, goods.needCount);
    else {
      numTxt.text = goods.count > 1 ? NumberUtil.goodsCount(goods.count) : '';
      shorter = NumberUtil.conversCount2(goods.count);
    }
    this.fitCount(shorter);
  }

  /** Leaves the border playing that fits the goods' quality. One that was there before goes on without a jump. */
  updateEffect(): void {
    const quality = this._data?.quality ?? 0;
    const border = this.effects.get(qualityBorders[quality]?.effect ?? '');
    if (this._showEffect && border?.parent) return;
    this.clearEffect();
    this.playQuality(quality);
  }

  playQuality(quality: number): void {
    const border = qualityBorders[quality];
    if (!border || !this._showEffect) return;
    const { x, y, effect: name } = border;
    let effect = this.effects.get(name);
    if (effect) effect.play();
    else {
      effect = Object.assign(GObj.create(FittedEffect), { x, y, left: x, right: x, top: y, bottom: x });
      effect.start(name);
      this.effects.set(name, effect);
    }
    this.addChildAt(effect, OVER_ICON);
  }

  /** The effects stay with the cell, so that lists that scroll don't make them anew. */
  clearEffect(): void {
    for (const effect of this.effects.values()) {
      effect.stop();
      effect.removeFromParent();
    }
  }

  override dispose(): void {
    if (this.destory) return;
    for (const effect of this.effects.values()) GObj.disposeObject(effect);
    this.effects.clear();
    this._data = null;
    super.dispose();
  }

  /** A count is as large on small cells as on others, and rather written shorter than smaller. */
  private fitCount(shorter: string): void {
    const { numTxt } = this;
    const size = 1 / Math.min(this.drawnAt, 1);
    const room = (this.width - COUNT_MARGIN) / size;
    if (numTxt.textWidth > room && shorter) {
      const [text, width] = [numTxt.text, numTxt.textWidth];
      numTxt.text = shorter;
      if (numTxt.textWidth > width) numTxt.text = text;
    }
    shrinkToFit(numTxt, room);
    numTxt.scaleX *= size;
    numTxt.scaleY *= size;
  }

  private get drawnAt(): number {
    let scale = 1;
    let part: DisplayObject | null = this;
    for (let up = 0; part && up < AROUND; up++, part = part.parent) scale *= Math.abs(part.scaleX) || 1;
    return scale;
  }

  /** Answers the same in fewer letters. */
  private showNeed(tid: number, need: number): string {
    const have = bags.getGoodsCountByGoodsId(tid);
    this.numTxt.text = Language.getString('public022', have, need);
    this.numTxt.textColor = need > have ? Color.C : Color.xebe6d5;
    const [held, asked] = [have, need].map((count) => NumberUtil.conversCount2(count, true));
    return Language.getString('public022', held, asked);
  }

  private updateMarks(): void {
    if (!this.initFinish) return;
    const goods = this._data;
    this.redPoint.visible = this._showRedPoint || !!goods?.isRed;
    this.mark('lock', this._showLock);
    this.mark('double', !!goods?.isShowDouble);
    this.mark('better', isBetterGear(goods));
  }

  private mark(name: keyof typeof MARKS, shown: boolean): void {
    let image = this.marks.get(name);
    if (!image && shown) {
      image = Object.assign(new Image(), MARKS[name], { touchEnabled: false });
      this.addChildAt(image, this.getChildIndex(this.redPoint));
      this.marks.set(name, image);
    }
    if (image) image.visible = shown;
  }
}
