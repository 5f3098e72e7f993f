/*
 * Shows the gifts of three days, one day at a time, and lets the player claim them. Tabs and game
 * events both end in showDay, which sets dayNum, draws the scene and the gifts, and then has
 * updateBtnState choose between the amounts, the claim button and the mark for what is taken. A
 * claim goes out for dayNum, and the FIRST_CHARGE_INFO event brings the page up to date again.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip } from '#core/globals';
import { hasBit } from '#core/hasBit';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type List,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { isSold } from '#platform/game/isSold';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { setScene } from '#widgets/figure/SceneView';
import { rechargeTiles } from '../../vip/tiles.ts';
import { CHARGE_DAYS, companionName, FIRST_CHARGE, keyOfDay, Prize } from './firstCharge.ts';

/** So many amounts are offered. */
const AMOUNTS = 4;
/**
 * For days 2 and 3, which have no companion to show; showDay picks them by day - 2.
 */
const CHESTS = ['chest', 'strongbox'];

/** The gifts for the first recharge: a companion at once, more on the next two days. Any amount will do. */
export class FirstChargeView extends PopUI {
  declare oneDayBtn: ToggleButton;
  declare twoDayBtn: ToggleButton;
  declare threeDayBtn: ToggleButton;
  declare moneyBtnGroup: List;
  /** The amounts with their words, until one of them is paid. */
  declare payGroup: DisplayObject;
  declare getBtn: Button;
  declare getImg: DisplayObject;
  declare playBtn: Button;
  declare nextLevel: Button;
  declare discountBtn: Button;
  /** Over the companion. */
  declare figureBtn: Button;
  declare itemList: List;
  /**
   * Counts from 1, while selectedIndex of the tabs counts from 0. Every step between the two adds
   * or takes away one.
   */
  dayNum = 1;
  private readonly days = new ToggleButtonGroup();

  override initView(): void {
    for (const button of this.dayBtns) this.days.addToggleButton(button);
    this.moneyBtnGroup.dataProvider = new ArrayCollection(rechargeTiles().slice(0, AMOUNTS));
    this.getBtn.label = Language.getString('104');
  }

  override initEvent(): void {
    this.days.addEventListener(Events.CHANGE, () => this.showDay(this.days.selectedIndex + 1));
    const on: [Button, () => void][] = [
      [this.getBtn, this.__getHandler],
      [this.figureBtn, () => App.goods.showGoodsDetails(this.prizes[Prize.COMPANION], false)],
      [this.playBtn, () => void App.ui.popupByName(null, 'GodSkillPreviewPopUI')],
      [this.nextLevel, () => void App.ui.popupByName(null, 'FirstChargeNextLevelPreView')],
      [this.discountBtn, () => void App.ui.popupByName(null, 'FirstDiscountPopUi')],
    ];
    // The handlers get the popup as their this, which __getHandler needs because it is passed as a
    // bare method.
    for (const [button, call] of on) button.addEventListener(Events.TOUCH_TAP, call, this);
    // The gifts of the next days open at midnight.
    const events = [GEvent.VIP_INFO_UPDATE, GEvent.FIRST_CHARGE_INFO, KsEvent.UPDATE_HOUR24];
    this.listen(events, this.__updateRewardHandler);
  }

  override initData(): void {
    // The first tab is the fallback for an opening where no day has anything to take.
    this.days.selectedIndex = 0;
    this.changePage();
  }

  override dispose(): void {
    // A second call stops here, so the tabs are not disposed of twice.
    if (this.destory) return;
    this.days.dispose();
    super.dispose();
  }

  private get dayBtns(): ToggleButton[] {
    return [this.oneDayBtn, this.twoDayBtn, this.threeDayBtn];
  }

  private get prizes(): GoodsInfo[] {
    return TemplateManager.getPreviewGInfoByKey(keyOfDay(1));
  }

  private __updateRewardHandler(): void {
    this.changePage();
  }

  /** The first day with something to take; without one, the day stays. */
  private changePage(): void {
    // With day 1 taken and day 2 open, this finds 2 and selects tab 1. An update can therefore
    // move the player to another day, as after a claim while a further day is waiting.
    const waiting = CHARGE_DAYS.find((day) => App.vip.checkFirstCharge(day));
    if (waiting) this.days.selectedIndex = waiting - 1;
    // Called even if the tab stays the same, because the state of the buttons may have changed
    // without it.
    this.showDay(waiting ?? this.dayNum);
  }

  private showDay(day: number): void {
    this.dayNum = day;
    const isFirst = day === 1;
    const [companion] = this.prizes;
    for (const part of [this.figureBtn, this.nextLevel]) showPart(part, isFirst);
    // The first day shows the companion as a beast under its own name. The others show a chest
    // under the number of the day.
    const subject = isFirst
      ? {
          name: companion && companionName(companion),
          beast: App.goods.getAvatarTransform(companion?.tid ?? 0)?.model,
        }
      : { name: Language.getString('charge_day', day), relic: CHESTS[day - 2] };
    setScene(this, subject);
    this.itemList.dataProvider = new ArrayCollection(TemplateManager.getPreviewGInfoByKey(keyOfDay(day)));
    this.updateBtnState();
  }

  private updateBtnState(): void {
    const { dayNum } = this;
    const { hasFirstCharge: done, firsrtChargeState } = App.vip;
    // Each day has its own bit, counted from 0, so day 3 asks for bit 2.
    const isTaken = hasBit(firsrtChargeState, dayNum - 1);
    const isOpen = App.vip.checkFirstCharge(dayNum);
    // At most one of these three is seen. Before the first recharge it is the amounts, and not
    // even those where nothing is sold; after it, the button or the mark.
    showPart(this.payGroup, !done && isSold());
    showPart(this.getBtn, done && !isTaken);
    showPart(this.getImg, done && isTaken);
    showDot(this.getBtn, isOpen);
    // A day that has not come yet still shows its button once something is paid, but plain and
    // without a dot. A tap on it gets the tip in __getHandler.
    this.getBtn.kind = isOpen ? 'main' : 'plain';
    for (const [index, button] of this.dayBtns.entries())
      showDot(button, App.vip.checkFirstCharge(index + 1));
  }

  private __getHandler(): void {
    const { dayNum } = this;
    if (!App.vip.checkFirstCharge(dayNum)) {
      msgTip(Language.getString('funny2'));
      return;
    }
    // Uses the day read at the tap, so changing the tab before the claim goes out does not change
    // what is claimed.
    const claim = () => CommonMsgProxy.getBox(FIRST_CHARGE, dayNum);
    const goods = TemplateManager.getPreviewGInfoByKey(keyOfDay(dayNum));
    withBagRoom(goods, () => void sendOnce(this, claim, GEvent.FIRST_CHARGE_INFO));
  }
}
