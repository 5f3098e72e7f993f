import { App } from '#core/App';
import { GObj } from '#core/GObj';
import type { RankVO } from '#core/ranks/records';
import { LayerManager } from '#core/screens/LayerManager';
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import { later } from '#core/time/later';
import { type Button, Events, type Label, parseMarkup } from '#engine';
import type { HeadCell } from '#widgets/base/HeadCell';
import { PopUI } from '#widgets/base/PopUI';
import type { NumberView } from '#widgets/effects/NumberView';

/** Somebody, and what there is to say of them. The text may hold markup. */
export type FameNotice = Partial<RankVO> & { text?: string };

const ABOVE = -300;
const SHOWN = 4000;
const AT_ONCE = 100;
const GAP = -4;

/** Tells of a player for a moment. */
export class CelebrityPlayerPopUi extends PopUI {
  declare headCell: HeadCell;
  declare textLab: Label;
  declare vipView: NumberView;
  declare seeBtn: Button;
  private notice: FameNotice = {};

  constructor() {
    super('CelebrityPlayerPopUi');
    this.verticalCenter = ABOVE;
  }

  override preData(notice: FameNotice = {}): void {
    this.notice = notice;
    if (notice.text && notice.uid) this.initData();
    else later(this, AT_ONCE, () => GObj.disposeObject(this));
  }

  override show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.STAGE_TOP, LayerManager.ALPHA_BLOCKGOUND);
  }

  override initEvent(): void {
    this.seeBtn.addEventListener(Events.TOUCH_TAP, () => {
      App.rank.showPlayerDetailsInfo(this.notice);
      GObj.disposeObject(this);
    });
    this.addEventListener(Events.REMOVED_FROM_STAGE, () => GObj.disposeObject(this));
  }

  override initData(): void {
    const { text, uid, head, hfrm, sex, vip = 0 } = this.notice;
    if (!this.initFinish || !text || !uid) return;
    if (Number(head) > 0) this.headCell.setData(Number(head), 0, hfrm || 1, 0, sex);
    else this.headCell.clear();
    this.textLab.textFlow = parseMarkup(text);
    this.vipView.setNumber(vip, BitmapNumberType.VIP_TYPE, GAP);
    later(this, SHOWN, () => GObj.disposeObject(this));
  }
}
