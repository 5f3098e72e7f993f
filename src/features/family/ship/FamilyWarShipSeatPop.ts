/*
 * Lets a player fill or empty one seat. draw keeps the seat, asks for a fresh member list and
 * shows what is known already; update then runs again whenever the members or the ship change.
 * Both buttons end in place, which sends the request and closes the popup.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type Button, Events, type ItemEvent, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import type { Member } from '../state/protocol.ts';
import { Stage } from './protocol.ts';
import type { ShipSeat } from './rules.ts';
import './parts.ts';

/** Chooses who takes a seat on the deck. Whoever holds no office can only take it himself. */
export class FamilyWarShipSeatPop extends PopUI {
  declare memberList: List;
  declare leaveBtn: Button;
  declare takeBtn: Button;
  private readonly members = new ArrayCollection<Member>([]);
  private seat: ShipSeat | undefined;
  /** Whom the player has tapped. The family goes on meanwhile, and its list is told anew. */
  private chosen = 0;

  override initView(): void {
    this.memberList.dataProvider = this.members;
  }

  override initEvent(): void {
    this.memberList.addEventListener(Events.ITEM_TAP, ({ item }: ItemEvent) => {
      // Keeps the uid and not the row, since a new list may put the same member elsewhere.
      this.chosen = (item as Member).uid;
    });
    this.takeBtn.addEventListener(Events.TOUCH_TAP, () => {
      // Goes by the selected row, so the member selected beforehand can be seated without a tap on
      // the list.
      const chosen = this.members.getItemAt(this.memberList.selectedIndex);
      if (chosen) this.place(chosen.uid);
    });
    // The uid 0 stands for nobody and empties the seat.
    this.leaveBtn.addEventListener(Events.TOUCH_TAP, () => this.place(0));
    this.listen([GEvent.FAMILY_MEMBER_LIST, GEvent.FAMILY_WAR_SHIP_INFO], this.update);
  }

  protected override draw(seat: ShipSeat): void {
    this.seat = seat;
    App.family.refreshMembers();
    this.update();
  }

  private update(): void {
    const { info, isPower, shipInfo } = App.family;
    // Compared as strings, so that a number and a string with the same digits match.
    const isOwn = ({ uid }: { uid: number }) => String(uid) === String(App.playerVo.uid);
    // filter makes a new array, so sorting does not reorder the family's own list.
    const members = info.memberList
      .filter((member) => isPower || isOwn(member))
      .sort((a, b) => b.cap - a.cap);
    this.members.replaceAll(members);
    const chosen = members.findIndex(({ uid }) => uid === this.chosen);
    // Otherwise the strongest one who stands idle.
    const idle = members.findIndex(({ uid }) => !shipInfo.useList.includes(uid));
    // Without a match for the tapped member the first idle one is selected: if the strongest is
    // seated and the second is not, that is row 1. If nobody is idle, the -1 becomes row 0.
    this.memberList.selectedIndex = chosen < 0 ? Math.max(idle, 0) : chosen;
    const sitting = shipInfo.playList[this.seat?.key ?? 0];
    // Only an occupied seat can be left, by its sailor or at an officer's word.
    showPart(this.leaveBtn, !!sitting && (isPower || isOwn(sitting)));
  }

  private place(uid: number): void {
    const { seat } = this;
    if (!seat) return;
    // The popup closes only when sendOnce reports success; otherwise it stays open with its
    // selection.
    if (
      sendOnce(
        this,
        () => FamilyMsgProxy.warShipStage(Stage.SEAT, seat.key, uid),
        GEvent.FAMILY_WAR_SHIP_INFO,
      )
    )
      GObj.disposeObject(this);
  }
}
