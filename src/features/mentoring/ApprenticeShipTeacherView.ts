/*
 * Shows the mentor's card, the places of his pupils and the tea between them, or an invitation to
 * search when the player has no relation. The position decides which parts are visible: a mentor
 * collects tea, a pupil offers it. News of the relation redraws everything through initData, while
 * tea news only runs updateTea. The tea buttons send requests, and their labels and dots follow
 * from the stored counts once the events arrive.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { gate, passes } from '#core/gates/passes';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { dress } from '#hud/base/doors';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { HeadCell } from '#widgets/base/HeadCell';
import { showPart } from '#widgets/dialogs/showPart';
import { ApprenticeshipMsgProxy } from './ApprenticeshipMsgProxy.ts';
import { type Member, Position } from './ApprenticeVo.ts';
import { Op } from './protocol.ts';
import { lookForPupils } from './release.ts';
import './parts.ts';

/** The places of pupils. */
const PLACES = [0, 1, 2, 3, 4, 5];
const CHAT_TAB = 4;

/** A mentor and his pupils around their tea. */
export class ApprenticeShipTeacherView extends BaseUI {
  declare noneGroup: DisplayObject;
  declare searchBtn: Button;
  declare teacherBtn: Button;
  declare relationGroup: DisplayObject;
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare powerLab: Label;
  declare vipLab: Label;
  declare roleLab: Label;
  declare captionLab: Label;
  declare hintLab: Label;
  declare teaBtn: Button;
  declare offerBtn: Button;
  declare chatBtn: Button;
  declare studentList: List;

  override initView(): void {
    // The list holds only indices, which do not change, so it is filled once here and initData
    // leaves it alone.
    this.studentList.dataProvider = new ArrayCollection(PLACES);
    dress(this.chatBtn, { label: 'mentor_talk', art: 'icons/sign/conversation.png' });
  }

  override initEvent(): void {
    // A table of parts and handlers, all registered with this as their context, since the bare
    // methods among them read it.
    const taps: [DisplayObject, () => void][] = [
      [this.searchBtn, () => DispatcherManager.dispatch(GEvent.APPRENTICE_SHIP_SKIP)],
      [this.teacherBtn, lookForPupils],
      [this.teaBtn, this.__teaHandler],
      [this.offerBtn, this.__offerHandler],
      [this.headCell, this.__headHandler],
      [this.chatBtn, () => App.ui.openMain(UIConst.CHAT, CHAT_TAB)],
    ];
    for (const [part, tapped] of taps) part.addEventListener(Events.TOUCH_TAP, tapped, this);
    this.listen(GEvent.APPRENTICE_SHIP_INFO, this.initData);
    this.listen([GEvent.APPRENTICE_SHIP_OFFER_TEA, GEvent.APPRENTICE_SHIP_TEA], this.updateTea);
  }

  override initData(): void {
    // There are three positions, so isMentor being false does not yet mean a pupil; the parts for
    // a pupil and for no relation are tested on their own below.
    const { position, myteacherinfo, isIdle } = App.apprentice.apprenticeVo;
    const isMentor = position === Position.MENTOR;
    showPart(this.noneGroup, position === Position.NONE);
    showPart(this.relationGroup, position !== Position.NONE);
    showPart(this.teaBtn, isMentor);
    showPart(this.offerBtn, position === Position.PUPIL);
    showPart(this.hintLab, position !== Position.NONE);
    this.hintLab.text = Language.getString(isMentor ? 'mentor_tea_mentor' : 'mentor_tea_pupil');
    this.captionLab.text = Language.getString(isMentor ? 'mentor_own_pupils' : 'mentor_fellows');
    this.roleLab.text = isMentor ? '' : Language.getString('apprentice12');
    // The card shows the mentor in either case: the player's own record if he is the mentor, else
    // the one sent for his mentor. Without a relation neither applies, and the group around the
    // card is hidden.
    if (isMentor) this.showMentor(ownRecord());
    else if (myteacherinfo) this.showMentor(myteacherinfo);
    showDot(this.searchBtn, isIdle);
    // The relation's news can change the tea counts too, so the tea buttons are redrawn with the
    // rest.
    this.updateTea();
  }

  private showMentor(mentor: Member): void {
    const { name = '', cap = 0, vip = 0 } = mentor;
    this.headCell.showPlayer(mentor);
    this.nameLab.text = name;
    this.powerLab.text = Language.getString('rank30', cap);
    this.vipLab.text = Language.getString('seat_vip', vip);
  }

  private updateTea(): void {
    // The two counts belong to the two sides: gettea is what a mentor can collect, teatimes what a
    // pupil has offered. With gettea 3 the collect button names 3 and gets a dot; with teatimes 0
    // the offer button gets one, and from 1 on it reads as offered. Both buttons are set whatever
    // the position, as initData shows only the fitting one.
    const { gettea, teatimes } = App.apprentice.apprenticeVo;
    const waits = gettea > 0;
    const isDue = teatimes < 1;
    this.teaBtn.label = waits
      ? Language.getString('mentor_collect_cups', gettea)
      : Language.getString('mentor_collect');
    this.offerBtn.label = Language.getString(isDue ? 'mentor_offer' : 'mentor_offered');
    showDot(this.teaBtn, waits);
    showDot(this.offerBtn, isDue);
  }

  private __teaHandler(): void {
    // The button stays enabled with nothing to collect, so the count is checked again at the tap,
    // and the gate's text key gives the reason for a refusal.
    if (!passes(gate(() => App.apprentice.apprenticeVo.gettea > 0, 'apprentice11'))) return;
    const request = () => ApprenticeshipMsgProxy.sendTeacherPupil(Op.COLLECT_TEA);
    sendOnce(this.teaBtn, request, GEvent.APPRENTICE_SHIP_TEA);
  }

  private __offerHandler(): void {
    // The same condition as isDue in updateTea; the two must agree, or the dot would promise an
    // offer that is refused here.
    if (!passes(gate(() => App.apprentice.apprenticeVo.teatimes < 1, 'apprentice10'))) return;
    const request = () => ApprenticeshipMsgProxy.sendTeacherPupil(Op.OFFER_TEA);
    sendOnce(this.offerBtn, request, GEvent.APPRENTICE_SHIP_OFFER_TEA);
  }

  private __headHandler(): void {
    const { position, myteacherinfo } = App.apprentice.apprenticeVo;
    // For a mentor the card shows himself, so only a pupil can open the details, where he may also
    // leave.
    if (position !== Position.PUPIL) return;
    App.ui.popupByName(UIConst.APPRENTICE_SHIP, 'ApprenticeShipPlayerInfoView', myteacherinfo);
  }
}

/** The player as others see him. */
function ownRecord(): Member {
  // Renames the player's fields to those of a Member. Mind the two heads: currentHead is the one
  // worn, while head is a table of grades by head, and the same goes for currentFrame and frame.
  const { uid: userid, name, sex, currentHead: head, currentFrame: hfrm, head: heads, frame } = App.playerVo;
  // If head 7 is worn and the table holds 2 for it, hGrade is 2; a head or frame missing from its
  // table counts as grade 0.
  const grades = { hGrade: heads[head] ?? 0, hfGrade: frame[hfrm] ?? 0 };
  const { vipGrade: vip } = App.vip.vipInfo;
  // The VIP grade and the power come from other places than playerVo, so both are read anew on
  // each call.
  return { userid, name, sex, head, hfrm, ...grades, vip, cap: App.player.totalCap };
}
