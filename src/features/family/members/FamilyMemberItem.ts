/*
 * Draws one member as a list row and offers officers their decisions about that member. Fresh data
 * fill the row and settle who may decide, while a recurring event keeps the last-seen text current
 * in between. Opening the choice hides the state text and dispatches APPLY_ITEM_EDIT, which closes
 * the other rows. Decisions go out through FamilyMsgProxy; handing over the lead and expelling ask
 * for a confirmation first.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, type DisplayObject, Events, type Image, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import { type Member, Office } from '../state/protocol.ts';

const { LEADER, DEPUTY, MEMBER } = Office;

/** The signs of the offices. */
const SIGNS: Record<number, string | undefined> = {
  [LEADER]: 'icons/sign/queen-crown.png',
  [DEPUTY]: 'icons/sign/laurel-crown.png',
};

/** A member, and what those above him can decide. */
export class FamilyMemberItem extends BaseItemRenderer<Member> {
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare officeImg: Image;
  declare capLab: Label;
  declare stateLab: Label;
  declare editBtn: Button;
  declare editGroup: DisplayObject;
  declare infoGroup: DisplayObject;
  declare officeBtn: Button;
  declare leadBtn: Button;
  declare expelBtn: Button;
  private isOpen = false;
  /**
   * Uid drawn last; a different one means that the row now shows somebody else and an open choice
   * has to close.
   */
  private shown = 0;

  override initEvent(): void {
    this.headCell.addEventListener(Events.TOUCH_TAP, () => App.rank.showPlayerDetailsInfo(this.data), this);
    this.editBtn.addEventListener(Events.TOUCH_TAP, () => this.open(!this.isOpen), this);
    this.officeBtn.addEventListener(Events.TOUCH_TAP, this.__officeHandler, this);
    this.leadBtn.addEventListener(Events.TOUCH_TAP, this.__leadHandler, this);
    this.expelBtn.addEventListener(Events.TOUCH_TAP, this.__expelHandler, this);
    // Closing dispatches nothing, so rows that close on this event can't set off another round of
    // it.
    this.listen(GEvent.APPLY_ITEM_EDIT, (uid: number) => {
      if (uid !== this.data?.uid) this.open(false);
    });
    // The time since somebody left grows without any news of the family, so the text is also
    // rewritten on this event.
    this.listen(KsEvent.UPDATE_SECOND10, this.updateState);
  }

  protected override draw(data: Member): void {
    const { uid, name, cap, jobType, isOnline } = data;
    const { info, isPower } = App.family;
    this.headCell.showPlayer(data);
    this.nameLab.text = name;
    // Plain members have no entry in SIGNS; null clears the picture that a reused row may still
    // hold.
    this.officeImg.source = SIGNS[jobType] ?? null;
    showPart(this.officeImg, !!SIGNS[jobType]);
    this.capLab.text = Language.getString('public018', NumberUtil.goodsCount(cap));
    this.updateState();
    // Compared as strings, so that a uid kept as a number on one side and as text on the other
    // still matches. The own row is tested first and stays 'own' whether online or not.
    this.skinState = String(uid) === String(App.playerVo.uid) ? 'own' : isOnline ? 'online' : 'away';
    // Needs skinState from the line above. The office must be strictly lower than the viewer's, so
    // two deputies can't decide about each other; this relies on a higher jobType being a higher
    // office.
    const mayDecide = isPower && jobType < info.jobType && this.skinState !== 'own';
    showPart(this.editBtn, mayDecide);
    this.officeBtn.label = Language.getString(jobType === DEPUTY ? 'family_demote' : 'family_promote');
    // For a viewer who isn't the leader, the open choice holds just the expel button.
    for (const button of [this.officeBtn, this.leadBtn]) showPart(button, info.jobType === LEADER);
    // News of the family leave the choice open.
    if (uid !== this.shown || !mayDecide) this.open(false);
    this.shown = uid;
  }

  private updateState(): void {
    // The event can come before the row has been given a member.
    if (!this.data) return;
    const { isOnline, lastOt } = this.data;
    this.stateLab.text = isOnline ? Language.getString('family_here') : App.family.getOfflineTime(lastOt);
  }

  private open(isOpen: boolean): void {
    this.isOpen = isOpen;
    showPart(this.editGroup, isOpen);
    showPart(this.infoGroup, !isOpen);
    if (isOpen) DispatcherManager.dispatch(GEvent.APPLY_ITEM_EDIT, this.data.uid);
  }

  private __officeHandler(): void {
    const { uid, jobType } = this.data;
    // A deputy goes back to member and anybody else becomes deputy, in step with the label that
    // draw chose by the same test.
    FamilyMsgProxy.sendOffice(uid, jobType === DEPUTY ? MEMBER : DEPUTY);
  }

  private __leadHandler(): void {
    // Taken before the dialog opens: should the row be reused meanwhile, the confirmation still
    // concerns the member named in the question. __expelHandler does the same.
    const { uid, name } = this.data;
    const confirmCall = () => FamilyMsgProxy.sendOffice(uid, LEADER);
    Alert.show2({ text: Language.getString('family_ask_lead', name), confirmCall });
  }

  private __expelHandler(): void {
    const { uid, name } = this.data;
    const confirmCall = () => FamilyMsgProxy.sendExpel(uid);
    Alert.show2({ text: Language.getString('family_ask_expel', name), confirmCall });
  }
}
