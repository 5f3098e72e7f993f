/*
 * Shows one member passed in by the opener, who may be the player's mentor, a pupil of his own, or
 * a fellow pupil. Two questions decide the layout: whether the player is a mentor, and whether the
 * member shown is the player's mentor. The buttons open the profile, start a chat, or ask before
 * parting. Each change of the relation checks whether the member still belongs to it and closes
 * the card if not.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import { type Button, Events, type Label } from '#engine';
import type { HeadCell } from '#widgets/base/HeadCell';
import { PopUI } from '#widgets/base/PopUI';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import { ApprenticeshipMsgProxy } from './ApprenticeshipMsgProxy.ts';
import { type Member, Position } from './ApprenticeVo.ts';
import { Op } from './protocol.ts';

/** The card of the mentor or of a pupil, where the two can part. */
export class ApprenticeShipPlayerInfoView extends PopUI {
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare vipLab: Label;
  declare powerLab: Label;
  declare daysLab: Label;
  declare growthLab: Label;
  declare cardBtn: Button;
  declare chatBtn: Button;
  declare partBtn: Button;
  private member: Member = { userid: 0 };

  override initEvent(): void {
    const taps: [Button, () => void][] = [
      [this.cardBtn, () => App.ui.popupByName(UIConst.CHAT, 'PlayerInfoAlert', this.player)],
      [this.chatBtn, () => App.friendSys.talkTo(this.player)],
      [this.partBtn, this.__partHandler],
    ];
    // The handlers are registered with this as their context, which __partHandler needs because it
    // is passed as a bare method.
    for (const [button, tapped] of taps) button.addEventListener(Events.TOUCH_TAP, tapped, this);
    // Whoever is shown may have left.
    this.listen(GEvent.APPRENTICE_SHIP_INFO, () => {
      if (!this.isThere) this.__closeHandler();
    });
  }

  protected override draw(member?: unknown): void {
    this.member = member as Member;
    const { name = '', vip = 0, cap = 0, entrancetime, ds } = this.member;
    const isOwnPupil = App.apprentice.apprenticeVo.position === Position.MENTOR;
    // Only full days count: 200000 seconds after the entrance, 200000 / 86400 is 2.3, shown as 2.
    const days = Math.floor((App.clock.serverSecond - (entrancetime ?? 0)) / DAY_SECONDS);
    this.headCell.showPlayer(this.member);
    this.nameLab.text = name;
    this.vipLab.text = Language.getString('seat_vip', vip);
    this.powerLab.text = Language.getString('rank30', cap);
    this.daysLab.text = Language.getString('mentor_days', days);
    this.growthLab.text = Language.getString('mentor_growth_of', ds ?? 0);
    this.partBtn.label = Language.getString(isOwnPupil ? 'mentor_dismiss' : 'mentor_leave');
    showPart(this.vipLab, vip > 0);
    for (const line of [this.daysLab, this.growthLab]) showPart(line, isOwnPupil);
    // A fellow pupil is neither the player's pupil nor his mentor, so that card offers no parting.
    showPart(this.partBtn, isOwnPupil || this.isMentor);
  }

  private get player() {
    const { userid, name = '', sex = 1 } = this.member;
    // The chat and the profile card are handed the id as uid, while a Member carries it as userid.
    // The copy has both and leaves the member itself unchanged.
    return { ...this.member, uid: userid, name, sex };
  }

  private get isMentor(): boolean {
    // Ids are compared as strings, so 12 and '12' count as the same player. Without a mentor the
    // left side is 'undefined', which matches no real id.
    return String(App.apprentice.apprenticeVo.myteacherinfo?.userid) === String(this.member.userid);
  }

  private get isThere(): boolean {
    const isShown = ({ userid }: Member) => String(userid) === String(this.member.userid);
    return this.isMentor || App.apprentice.apprenticeVo.studylist.some(isShown);
  }

  private __partHandler(): void {
    // The id and name are taken before the question opens, so the confirmation parts from the
    // member named in it.
    const { userid, name = '' } = this.member;
    Alert.show2({
      text: Language.getString(this.isMentor ? 'mentor_sure_leave' : 'mentor_sure_dismiss', name),
      confirmCall: () => ApprenticeshipMsgProxy.sendTeacherPupil(Op.PART, userid),
    });
  }
}
