/*
 * Shows how many sweeps are left today, what the last one brought and what the next one costs.
 * Opening it asks the server for the state; the answer lands in App.raid and its event redraws
 * everything. A tap on the sweep button chooses between a free and a paid sweep by the values of
 * the last redraw, and the answer to that sweep redraws the popup in the same way.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { Doors } from '#hud/base/doors';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { goldCardDoor, pointCardDoor } from '../daily/cardDoor.ts';
import { RaidMsgProxy } from './RaidMsgProxy.ts';
import { figures, freeSweeps, MORE_SWEEPS, priceAfter, Sweep } from './sweeps.ts';

/** Sweeps through the chapter without a fight: some for free each day, more for jade. */
export class RaidFrame extends PopUI {
  /**
   * The parts come from the skin under these names. With declare, the class emits no fields of its
   * own that could overwrite them.
   */
  declare goodsview1: GoodsItemView;
  declare goodsview2: GoodsItemView;
  declare goodsview3: GoodsItemView;
  declare goodsview4: GoodsItemView;
  declare goodsview5: GoodsItemView;
  declare freeLab: Label;
  declare leftLab: Label;
  declare priceGroup: DisplayObject;
  /** In jade. */
  declare acerLab: Label;
  declare sweepBtn: Button;
  declare goBtn: Button;
  declare cardBtn1: Button;
  declare cardBtn2: Button;
  private vipGrade = 0;
  /** Free sweeps left. */
  private gratis = 0;

  /**
   * The order has to match that of figures, whose index picks the view.
   */
  private get views(): GoodsItemView[] {
    return [this.goodsview1, this.goodsview2, this.goodsview3, this.goodsview4, this.goodsview5];
  }

  override initView(): void {
    RaidMsgProxy.sendraid(Sweep.STATE);
  }

  override initEvent(): void {
    this.sweepBtn.addEventListener(Events.TOUCH_TAP, this.__sweepBtnClickHandler, this);
    this.goBtn.addEventListener(Events.TOUCH_TAP, () => SwitchHelps.openVipView());
    this.listen([GEvent.RAID_INFO_UPDATE, GEvent.POINT_CHANGE], this.__raidInfoHandler);
    this.listen(GEvent.VIP_INFO_UPDATE, this.__vipInfoHandler);
    new Doors(this, {
      cardBtn1: goldCardDoor,
      cardBtn2: pointCardDoor,
    });
  }

  override initData(): void {
    this.__vipInfoHandler();
  }

  /**
   * Can fall below zero. With 2 free sweeps, 3 more by VIP grade and 4 used, 1 is left, and it
   * costs jade.
   */
  private get sweepsLeft(): number {
    const more = App.vip.getPrivilegeByVipGradeAndType(this.vipGrade, MORE_SWEEPS);
    return freeSweeps() + more - App.raid.count;
  }

  private __vipInfoHandler(): void {
    // Must be set before the redraw, which counts the sweeps by it.
    this.vipGrade = standing.vip();
    this.__raidInfoHandler();
  }

  private __raidInfoHandler(): void {
    const { raid } = App;
    // Comes first, because the labels, the price and the dot below depend on it, and so does the
    // next tap.
    this.gratis = Math.max(freeSweeps() - raid.count, 0);
    for (const [index, { field, tid }] of figures.entries())
      [this.views[index].data] = goodsList(`${tid},${raid[field]}`);
    this.freeLab.text = Language.getString('sweeps_free', this.gratis);
    this.leftLab.text = Language.getString('sweeps_left', Math.max(this.sweepsLeft, 0));
    // Keep this a bare number: the tap handler reads the price back from the label, and a text
    // such as "1,000" would become NaN and pass the check for jade.
    this.acerLab.text = String(priceAfter(raid.count));
    showPart(this.priceGroup, !this.gratis && this.sweepsLeft > 0);
    showDot(this.sweepBtn, this.gratis > 0);
  }

  private __sweepBtnClickHandler(): void {
    // Free sweeps need neither jade nor bag room here, and use up the purple ones first. Paid ones
    // are of the usual kind, and a lack of jade is told before a lack of sweeps.
    if (this.gratis > 0) this.sweep(App.raid.purpleSweep > 0 ? Sweep.PURPLE : Sweep.USUAL);
    else if (App.playerVo.fjade < Number(this.acerLab.text)) msgTip(Language.getString('moneyType6'));
    else if (this.sweepsLeft <= 0) msgTip(Language.getString('raid8'));
    else withBagRoom(StaticData.CHECK_BAG_SIZE, () => this.sweep(Sweep.USUAL));
  }

  private sweep(operation: number): void {
    sendOnce(this, () => RaidMsgProxy.sendraid(operation), GEvent.RAID_INFO_UPDATE);
  }
}
