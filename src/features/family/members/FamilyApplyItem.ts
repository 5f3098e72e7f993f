/*
 * Draws one applicant as a list row whose edit button gives way to the agree and refuse buttons. A
 * tap on it opens this row and dispatches APPLY_ITEM_EDIT with the applicant's uid, on which the
 * other rows close themselves. Answers go out through FamilyMsgProxy; the row itself takes nobody
 * off the list.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { gate, passes } from '#core/gates/passes';
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import type { HeadCell } from '#widgets/base/HeadCell';
import { showPart } from '#widgets/dialogs/showPart';
import type { NumberView } from '#widgets/effects/NumberView';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import type { Applicant } from '../state/protocol.ts';

const VIP_GAP = -4;

/** Somebody who would like to join. The hand opens the choice, in one row at a time. */
export class FamilyApplyItem extends BaseItemRenderer<Applicant> {
  declare headCell: HeadCell;
  declare vipView: NumberView;
  declare nameLab: Label;
  declare capLab: Label;
  declare timeLab: Label;
  declare editBtn: Button;
  declare editGroup: DisplayObject;
  declare agreeBtn: Button;
  declare refuseBtn: Button;
  /**
   * Uid drawn last, by which draw can tell fresh data about the same applicant from a row given to
   * another one.
   */
  private shown = 0;

  override initEvent(): void {
    this.editBtn.addEventListener(Events.TOUCH_TAP, this.__editHandler, this);
    this.agreeBtn.addEventListener(Events.TOUCH_TAP, this.__agreeHandler, this);
    this.refuseBtn.addEventListener(Events.TOUCH_TAP, () => FamilyMsgProxy.sendRefuse(this.data.uid), this);
    // The uid test keeps the row that dispatched open. A row without data compares with undefined
    // and closes too. FamilyMemberItem uses the same event, so choices in both kinds of row follow
    // one rule.
    this.listen(GEvent.APPLY_ITEM_EDIT, (uid: number) => {
      if (uid !== this.data?.uid) this.open(false);
    });
  }

  protected override draw(data: Applicant): void {
    const { uid, name, cap, vip, applyTime } = data;
    this.headCell.showPlayer(data);
    this.vipView.setNumber(vip, BitmapNumberType.VIP_TYPE, VIP_GAP);
    this.vipView.visible = vip > 0;
    this.nameLab.text = name;
    this.capLab.text = Language.getString('public018', NumberUtil.goodsCount(cap));
    this.timeLab.text = App.family.getOfflineTime(applyTime);
    // The check takes no applicant, so the dot says that requests are waiting, not that this one
    // is special.
    for (const button of [this.editBtn, this.agreeBtn]) showDot(button, RedPointUtils.checkApplyRedPoint());
    // News of the family leave the choice open.
    if (uid !== this.shown) this.open(false);
    // Has to come after the comparison above: set earlier, it would hide the change, and a reused
    // row would keep the former applicant's choice open.
    this.shown = uid;
  }

  private open(isOpen: boolean): void {
    showPart(this.editGroup, isOpen);
    showPart(this.editBtn, !isOpen);
  }

  private __editHandler(): void {
    this.open(true);
    DispatcherManager.dispatch(GEvent.APPLY_ITEM_EDIT, this.data.uid);
  }

  private __agreeHandler(): void {
    const { info } = App.family;
    // With 30 members and a limit of 30, 30 < 30 fails and no consent is sent; with 29 it is. A
    // refusal needs no free place and has no such gate.
    const hasPlace = gate(() => info.membersNum < info.memberLimit, 'famadmin35');
    if (passes(hasPlace)) FamilyMsgProxy.sendAgree(this.data.uid);
  }
}
