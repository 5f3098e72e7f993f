/*
 * Shows three gifts for couples in tabs and lets the player take each one once its condition is
 * met. A tab's index is the gift's place, used alike for the gift's tier, its goods and its mark
 * in marryGiftState. Opening chooses a tab, and from then on taps and game events all lead to
 * updateView, which draws the chosen gift anew from the current state. The one button either
 * claims the gift or opens the recharge, depending on whether the gift is waiting.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { hasBit } from '#core/hasBit';
import { sendOnce } from '#core/net/sendOnce';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import {
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { ActivityMsgProxy } from '../../events/heaven/ActivityMsgProxy.ts';
import { means, ownGifts } from './checkMarryGift.ts';
import { giftKey, isReached, isWaiting, isWithJade, type Tier } from './marryGift.ts';

const BLOSSOMS = { interval: 120, x: 260, y: 200 };

/** Three gifts for couples, each for more that was recharged than the last. */
export class CpActivityFrame extends BaseUI {
  declare oneTabBtn: ToggleButton;
  declare twoTabBtn: ToggleButton;
  declare threeTabBtn: ToggleButton;
  declare previewGroup: PreviewList;
  declare depBtn: Button;
  declare getImg: DisplayObject;
  declare rechargeDec: Label;
  private readonly tabBtnGroup = new ToggleButtonGroup();

  constructor(id?: string) {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  /**
   * The tabs join the group here, before initData selects one of them.
   */
  override initView(): void {
    for (const button of this.tabs) this.tabBtnGroup.addToggleButton(button);
    const { interval, x, y } = BLOSSOMS;
    const bgEffect = App.uiEffFactory.getUIEffect(EffectData.JIEHUN_HUA, interval);
    // It lies over the frame but takes no touches and no part in the layout, so the buttons
    // beneath still work.
    this.addChild(Object.assign(bgEffect, { x, y, touchEnabled: false, includeInLayout: false }));
  }

  override initEvent(): void {
    this.tabBtnGroup.addEventListener(Events.CHANGE, this.updateView, this);
    this.depBtn.addEventListener(Events.TOUCH_TAP, this.__depHandler, this);
    // Each of these can change whether a gift waits: one taken, jade gained or spent, a recharge,
    // or a switch.
    this.listen(
      [GEvent.MARRY_GIFT_STATE, GEvent.GOODS_UPDATE, GEvent.RECHARGE_CHANGE, GEvent.SWITCH_CHANGE],
      this.updateView,
    );
  }

  /** Opens with the first gift that waits, or that is still to be had. */
  override initData(): void {
    const { marryGiftState: taken } = App.activity;
    const places = ownGifts().keys();
    // The places not taken yet, in order. With the first gift taken, [1, 2] remain.
    const open = [...places].filter((place) => !hasBit(taken, place));
    const waits = open.find((place) => isWaiting(ownGifts(), place, taken, means()));
    // If only the third gift waits, 2 is chosen; if none waits, the first open one; and when all
    // are taken, 0. It has to be ?? because place 0 is a valid find.
    this.tabBtnGroup.selectedIndex = waits ?? open[0] ?? 0;
    // Called directly, so the first drawing doesn't rest on the group sending a change.
    this.updateView();
  }

  override dispose(): void {
    // A second call must not dispose of the group again.
    if (this.destory) return;
    this.tabBtnGroup.dispose();
    super.dispose();
  }

  private get tabs(): readonly ToggleButton[] {
    return [this.oneTabBtn, this.twoTabBtn, this.threeTabBtn];
  }

  /**
   * A group without a selection may report -1, which would fit no gift; the first one is taken
   * instead.
   */
  private get place(): number {
    return Math.max(this.tabBtnGroup.selectedIndex, 0);
  }

  private updateView(): void {
    const { marryGiftState: taken } = App.activity;
    const { charge } = App.playerVo;
    // Asked at each update, since a switch may change while the frame is open.
    if (isWithJade()) this.updateNewData(charge, taken);
    else this.updateOldData(charge, taken);
  }

  /** Where jade opens a gift, too. */
  private updateNewData(amount: number, taken: number): void {
    const tier = this.updateTier(amount, taken);
    this.depBtn.label = Language.getString('CpActivity4');
    const { needCharge = 0, jadeCount = 0 } = tier ?? {};
    // A tier without a jade count falls back to the plain text about the recharge.
    this.rechargeDec.text = jadeCount
      ? Language.getString('marry_or_jade', amount, needCharge, jadeCount)
      : chargedText(amount, needCharge);
  }

  private updateOldData(amount: number, taken: number): void {
    const tier = this.updateTier(amount, taken);
    // Unlike the jade variant, the label changes once the tier is reached.
    const isComplete = !!tier && isReached(tier, means());
    this.depBtn.label = Language.getString(isComplete ? 'CpActivity8' : 'CpActivity4');
    this.rechargeDec.text = chargedText(amount, tier?.needCharge ?? 0);
  }

  /** What both have in common: the tabs, the goods, and whether the gift is there to be taken. */
  private updateTier(amount: number, taken: number): Tier | undefined {
    const { place } = this;
    const own = { ...means(), charge: amount };
    // All three tabs are refreshed and not just the chosen one, so a dot can point to a gift on
    // another tab.
    for (const [index, button] of this.tabs.entries()) {
      const { needCharge = 0 } = ownGifts()[index] ?? {};
      // The language keys count from 1 while places count from 0. The cast merely satisfies the
      // type of the key.
      const key = `CpActivity1_${index + 1}` as 'CpActivity1_1';
      button.label = TolvaneUtil.tranString(Language.getString(key, TolvaneUtil.moneyText(needCharge)));
      showDot(button, isWaiting(ownGifts(), index, taken, own));
    }
    this.previewGroup.goods = TemplateManager.getPreviewGInfoByKey(giftKey(place));
    const waits = isWaiting(ownGifts(), place, taken, own);
    const isTaken = hasBit(taken, place);
    this.depBtn.kind = waits ? 'main' : 'gold';
    showDot(this.depBtn, waits);
    // A gift already taken shows the getImg mark in place of the button and the text.
    for (const part of [this.depBtn, this.rechargeDec]) showPart(part, !isTaken);
    showPart(this.getImg, isTaken);
    return ownGifts()[place];
  }

  private __depHandler(): void {
    const { place } = this;
    // Checked anew at the tap with the current means, not with what was last drawn. A gift that
    // isn't waiting leads to the recharge.
    if (!isWaiting(ownGifts(), place, App.activity.marryGiftState, means())) SwitchHelps.openRecharge();
    else
      withBagRoom(TemplateManager.getPreviewGInfoByKey(giftKey(place)), () => {
        // The server counts gifts from 1, so place 0 is asked for as 1. The request sits in the
        // callback of withBagRoom, which gets the gift's goods to judge the room by. The answer
        // arrives as MARRY_GIFT_STATE, which also redraws the frame.
        sendOnce(this.depBtn, () => ActivityMsgProxy.getMarryGift(place + 1), GEvent.MARRY_GIFT_STATE);
      });
  }
}

/** More than a gift needs says nothing about it. */
const chargedText = (amount: number, need: number) =>
  Language.getString(
    'marry_charged',
    TolvaneUtil.moneyText(Math.min(amount, need)),
    TolvaneUtil.moneyText(need),
  );
