/*
 * Shows the state of the card and the buttons around it. What can be seen is worked out anew in
 * one method, at the start and whenever the card, its sale or the hiding of purchases changes. The
 * countdown closes the circle: its end sends the event that the view itself listens to. The daily
 * goods are a view of their own, put into a group.
 */
import { buyBag } from '#activities/bags';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { type Button, Events, type Group } from '#engine';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';
import { trainable } from '../places/rules.ts';
import { TEN_GRADES } from './card.ts';
import { TenPrivilegeRewardVeiw } from './TenPrivilegeRewardVeiw.ts';

/**
 * A dot on the child button can change with the trainings, with a child's grade and with the card.
 */
const CHILD_EVENTS = [GEvent.CHILD_ALONE, GEvent.CHILD_SKIN_UPGRADE, GEvent.TEN_PRIVILEGE_INFO];

/** The card of the ten privileges: what it gives today, how long it lasts, and the button that makes it last longer. */
export class TenPrivilegeView extends BaseUI {
  declare rewardGroup: Group;
  declare timeLab: TimeLabel;
  declare previewBtn: Button;
  declare buyBtn: Button;
  /** Leads to the places in which children train. */
  declare childBtn: Button;

  override initView(): void {
    this.rewardGroup.addChild(new TenPrivilegeRewardVeiw());
  }

  override initEvent(): void {
    this.previewBtn.addEventListener(Events.TOUCH_TAP, this.__previewHandler, this);
    this.childBtn.addEventListener(
      Events.TOUCH_TAP,
      () => void App.ui.popupByName(null, 'TenPrivilegeTypePopUi'),
    );
    dots(this, {
      on: this.childBtn,
      rule: () => RedPointUtils.checkTenPrivilegeChildPoint(),
      events: CHILD_EVENTS,
    });
    // The bag is looked up at the tap and not kept, so nothing is bought from a sale that has
    // ended since.
    this.buyBtn.addEventListener(Events.TOUCH_TAP, () => this.bag && buyBag(this, this.bag));
    this.listen(
      [GEvent.TEN_PRIVILEGE_INFO, GEvent.TEN_PRIVILEGE_EXPIRE, GEvent.FUNNY_TEMP_UPDATE, GEvent.HIDE_IN_IOS],
      this.showCard,
    );
  }

  override initData(): void {
    this.showCard();
  }

  /**
   * Undefined while there is no sale or purchases are hidden; this hides the button and also makes
   * a tap do nothing.
   */
  private get bag() {
    const offer = App.funny.tenPrivilegeVo;
    return offer?.isExist && !StaticData.HIDE_RECHARGE ? offer.bagList[0] : undefined;
  }

  private showCard(): void {
    const { bag } = this;
    const { endTime = 0, grade = 0 } = App.privilege.tenPrivilegeVo ?? {};
    const isOn = endTime > App.clock.serverSecond;
    showPart(this.timeLab, isOn);
    if (isOn) {
      // Others that listen to this event, such as the daily goods, are drawn anew at the same
      // moment.
      const onEnd = () => DispatcherManager.dispatch(GEvent.TEN_PRIVILEGE_EXPIRE);
      this.timeLab.countTo(endTime, { left: 'ten_left', onEnd });
    }
    showPart(this.childBtn, isOn && trainable().length > 0);
    showPart(this.buyBtn, !!bag);
    // Without a card the grade is 0 and the preview shows grade 1. At grade 5 there is no next
    // one, so the button goes.
    showPart(this.previewBtn, grade < TEN_GRADES);
    // The price falls to 0 without a bag, but the button is hidden then.
    const price = TolvaneUtil.moneyText(bag?.conditionList[0].value ?? 0);
    const text = Language.getString(isOn ? 'privilege70' : 'privilege69', price);
    this.buyBtn.label = TolvaneUtil.tranString(text);
  }

  /** What the next grade brings. */
  private __previewHandler(): void {
    const { grade = 0 } = App.privilege.tenPrivilegeVo ?? {};
    void App.ui.popupByName(null, 'TenPrivilegePrePopUi', grade + 1);
  }
}
