/*
 * Gathers a team for the next floor of the sword tower and takes it there. Guests chosen in the
 * popup arrive as events and fill the seats, which are drawn anew after each change. The start
 * button begins a countdown, and the event at its end leads to the map. The chosen members live
 * only in this window until their ids are sent just before entering.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { gate, passes } from '#core/gates/passes';
import { neighbour } from '#core/neighbours';
import { whenConnected } from '#core/net/whenConnected';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { enterMap } from '#scene/enterMap';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { GuestPopui } from '#widgets/teams/GuestPopui';
import { CopyTab } from '../hub/copyTab.ts';
import { CampaignMsgProxy } from '../state/CampaignMsgProxy.ts';
import type { SwordGuest } from '../state/records/SwordRaidsInfo.ts';
import { checkSwordEnter, floorAt } from './rules.ts';
import type { SwordSeat } from './SwordRaidsTeamItem.ts';
import { SwordRaidsWaitView } from './SwordRaidsWaitView.ts';
import { SEATS } from './scene.ts';
import { guestsOf } from './swordGuests.ts';

const family = neighbour('family', { info: { name: '' } });

/** The team for the next floor. Whoever goes alone may do so. */
export class SwordRaidsTeamPopui extends PopUI {
  declare seatList: List;
  declare startBtn: Button;
  /**
   * The companions without the player himself, so at most SEATS - 1, and nobody twice.
   */
  private members: SwordGuest[] = [];
  private guests: GuestPopui | null = null;
  /** The countdown runs. */
  private isLeaving = false;

  override initEvent(): void {
    this.startBtn.addEventListener(Events.TOUCH_TAP, this.__startHandler, this);
    this.listen(GEvent.SWORD_SELECT_MEMBER, this.__memberHandler);
    this.listen(GEvent.SWORD_RAIDS_INFO, this.showStart);
    this.listen(GEvent.SWORD_RAIDS_COUNT_FINISH, this.__enterHandler);
  }

  /**
   * Runs again after each change of the members and builds all seats anew, the player's own first
   * and without a button.
   */
  override initData(): void {
    const { uid, name, sex, currentFrame: hfrm } = App.playerVo;
    const { cap } = App.player.playerAttrsInfo;
    const own: SwordSeat = { member: { uid, name, sex, hfrm, cap, familyname: family.info.name } };
    const others = Array.from({ length: SEATS - 1 }, (_, index): SwordSeat => {
      const member = this.members[index];
      // For a taken seat the button removes the member, which makes the seat vacant for another
      // invitation.
      return { member, invite: member ? () => this.remove(member) : () => this.invite() };
    });
    this.seatList.dataProvider = new ArrayCollection([own, ...others]);
    this.showStart();
  }

  /** Whoever is on his way already needs no reminder. */
  private showStart(): void {
    this.startBtn.enabled = !this.isLeaving;
    this.startBtn.label = Language.getString(this.isLeaving ? 'sword_start' : '213');
    showDot(this.startBtn, !this.isLeaving && checkSwordEnter());
  }

  private invite(): void {
    // Reads the members at each call, so somebody who has just joined no longer counts as free.
    const isFree = ({ uid }: SwordGuest) => !this.members.some((member) => member.uid === uid);
    this.guests = App.ui.popup(UIConst.CAMPAIGN, GuestPopui, null, {
      // The members are handed over as a function because remove() puts a new array in their
      // place, and a reference to the old one would go stale.
      guests: () => guestsOf(isFree, () => this.members),
    });
  }

  private remove(member: SwordGuest): void {
    this.members = this.members.filter((one) => one !== member);
    this.initData();
  }

  private __memberHandler(member: SwordGuest): void {
    // A choice that comes when the team is full, or that names a member again, changes nothing.
    if (this.members.length >= SEATS - 1 || this.members.some(({ uid }) => uid === member.uid)) return;
    this.members.push(member);
    // With the last seat taken there is nobody left to invite, so the list of guests closes.
    if (this.members.length === SEATS - 1) GObj.disposeObject(this.guests);
    this.initData();
  }

  private __startHandler(): void {
    const { level, maxPass, count } = App.campaign.swordInfo;
    // Another floor must be left above the current one, and an attempt to spend on it.
    const may = passes(
      gate(() => level < maxPass, 'sword32'),
      gate(() => count > 0, 'sword19'),
    );
    if (!may || !App.scene.isCanSwitc()) return;
    // Set before showStart, which reads it to disable the button; otherwise a second tap could
    // begin a second countdown.
    this.isLeaving = true;
    this.showStart();
    new SwordRaidsWaitView().show();
  }

  private __enterHandler(): void {
    // The countdown is over, so the button becomes usable again whether or not the map is reached.
    this.isLeaving = false;
    this.showStart();
    // The floor to enter is the one after the last: level 4 leads to floor 5. A floor that isn't
    // found gives map 0.
    const { mapid = 0 } = floorAt(App.campaign.swordInfo.level + 1) ?? {};
    // The ids are taken now, so later changes to the team don't alter what is sent.
    const members = this.members.map(({ uid }) => uid);
    enterMap(mapid, {
      back: [UIConst.CAMPAIGN, CopyTab.SWORD],
      // The countdown doesn't wait for a connection, but nobody shall stay behind.
      before: () => whenConnected(() => CampaignMsgProxy.getSwordRecordInfo(members)),
    });
  }
}
