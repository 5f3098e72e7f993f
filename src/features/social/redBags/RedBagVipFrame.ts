/*
 * Shows the amount found in a red bag and compares the player's VIP grade with the one that
 * matters for it. draw() stores its four arguments and update() derives all texts and buttons from
 * them, so a change of grade while the popup is open redraws it without a new call. Whether the
 * grade is too low, and whether anything can be bought, is worked out anew at each reading.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, Events, type Label } from '#engine';
import { isSold } from '#platform/game/isSold';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { rollNumber } from '#widgets/effects/rollNumber';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { State } from './protocol.ts';

/** What a VIP grade does, or would do, for a share of each kind. */
const USUAL = ['redbag40', 'redbag41'] as const;
/**
 * Each pair holds the text for a grade below the needed one, then the text for a grade that
 * reaches it. A state missing here, such as SHARE, falls back to USUAL.
 */
const KINDS: Record<number, readonly ['redbag36' | 'redbag38', 'redbag37' | 'redbag39'] | undefined> = {
  [State.WHOLE]: ['redbag36', 'redbag37'],
  [State.DOUBLE]: ['redbag38', 'redbag39'],
};

/** What was found in a red bag, and what a VIP grade means for it. */
export class RedBagVipFrame extends PopUI {
  declare goodsItem: GoodsItemView;
  declare countLab: Label;
  declare descLab: Label;
  declare noteLab1: Label;
  declare noteLab2: Label;
  declare totalLab: Label;
  /** Leads to what a higher grade takes, or out. */
  declare confirmBtn: Button;
  /** Leads out for whoever is content with his share. */
  declare sureBtn: Button;
  private goods: GoodsInfo | null = null;
  private needVip = 0;
  private type = 0;
  private totals = 0;

  protected override draw(goods: GoodsInfo, needVip: number, type: number, totals: number): void {
    Object.assign(this, { goods, needVip, type, totals });
    this.update();
  }

  override initEvent(): void {
    this.confirmBtn.addEventListener(Events.TOUCH_TAP, this.__confirmHandler, this);
    this.sureBtn.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
    this.listen(GEvent.VIP_INFO_UPDATE, this.update);
  }

  /**
   * Reaching the grade is enough: with 4 needed, grade 3 is below and grade 4 isn't.
   */
  private get isBelow(): boolean {
    return App.vip.vipInfo.vipGrade < this.needVip;
  }

  /**
   * Decides on the second button, the label and where confirming leads, so all three agree.
   */
  private get sells(): boolean {
    return this.isBelow && isSold();
  }

  private update(): void {
    const { goods, needVip, type, totals, isBelow } = this;
    // VIP_INFO_UPDATE can come before draw() has set the goods, and draw() before the parts are
    // ready; both cases wait for a later call.
    if (!this.initFinish || !goods || !needVip) return;
    this.goodsItem.data = goods;
    rollNumber(this.countLab, goods.count, (count) => `+${NumberUtil.grouped(count)}`);
    const [below, reached] = KINDS[type] ?? USUAL;
    this.descLab.text = Language.getString(isBelow ? below : reached, needVip);
    this.noteLab1.text = Language.getString(isBelow ? 'redbag31' : 'redbag32');
    this.noteLab2.text = isBelow ? Language.getString('redbag33', needVip) : Language.getString('redbag34');
    this.totalLab.text = NumberUtil.grouped(totals);
    const { sells } = this;
    this.confirmBtn.kind = sells ? 'small' : 'primary';
    // The way out gets its own button only while confirmBtn leads to the recharge. Otherwise
    // confirmBtn itself closes the popup.
    showPart(this.sureBtn, sells);
    this.confirmBtn.label = Language.getString(sells ? 'funny3' : 'confirm');
  }

  private __confirmHandler(): void {
    // `sells` is read again at the tap. The popup closes in either case.
    if (this.sells) SwitchHelps.openRecharge();
    GObj.disposeObject(this);
  }
}
