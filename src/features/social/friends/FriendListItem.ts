/*
 * Turns lists of players into rows and draws them. `entriesOf` pairs each player with the kind of
 * list he stands in; the row uses that kind to show or hide the add button and hands it on to the
 * popup of choices. One tap listener serves both buttons and the rest of the row. The marks for
 * blocked and unread are also refreshed apart from the drawing, when a talk is looked at or the
 * chat filter changes.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, type TouchEvent } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import type { HeadCell } from '#widgets/base/HeadCell';
import { showPart } from '#widgets/dialogs/showPart';
import { befriend } from './befriend.ts';
import { FriendListItemAlertView } from './FriendListItemAlertView.ts';
import type { FriendSysVo } from './FriendSysVo.ts';
import { FriendKind } from './protocol.ts';

export interface FriendEntry {
  type: FriendKind;
  info: FriendSysVo;
}

/** The rows of a list, each player once. */
export function entriesOf(type: FriendKind, people: readonly FriendSysVo[]): FriendEntry[] {
  // Ids are compared as strings and the first entry wins. A Map keeps the order of insertion, so
  // the ids 7, 9 and '7' give two rows, 7 and then 9.
  const firsts = new Map<string, FriendEntry>();
  for (const info of people) {
    const uid = String(info.uid);
    if (!firsts.has(uid)) firsts.set(uid, { type, info });
  }
  return [...firsts.values()];
}

/** Somebody in a list. A tap shows what can be done; two buttons do at once what is done most. */
export class FriendListItem extends BaseItemRenderer<FriendEntry> {
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare levelLab: Label;
  declare shieldImg: DisplayObject;
  declare talkBtn: Button;
  declare addBtn: Button;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
    // The manager sets `unread` to 0 on the same FRIEND_CHAT_LOOK, so its listener has to run
    // before this one for the dot to go at once.
    this.listen([GEvent.FRIEND_CHAT_LOOK, GEvent.CHAT_FILTER_CHANGE], this.updateMarks);
  }

  protected override draw({ type, info }: FriendEntry): void {
    this.headCell.setData(info.head || 1, info.hGrade, info.hfrm || 1, info.hfGrade, info.sex || 1);
    this.nameLab.text = info.name;
    // With a `vip` of 0 the second word is 0 too, and the filter below drops it, so that no
    // separator is left hanging.
    const words = [
      Language.getString('public028', info.grade),
      info.vip && Language.getString('seat_vip', info.vip),
    ];
    this.levelLab.text = words.filter(Boolean).join(' · ');
    showPart(this.addBtn, type !== FriendKind.FRIEND);
    this.updateMarks();
  }

  private updateMarks(): void {
    if (!this.initFinish || !this.data) return;
    const { info } = this.data;
    showPart(this.shieldImg, App.friendSys.isShield(info.uid));
    // A blocked player gets no dot here, even with unread lines, because `hasUnread` passes over
    // him.
    showDot(this.talkBtn, App.friendSys.hasUnread([info]));
  }

  /**
   * The popup gets the finger's place in the row's own coordinates, and `show` turns it back into
   * a place on the stage.
   */
  private __tapHandler({ target, stageX, stageY }: TouchEvent): void {
    if (!this.data) return;
    const { type, info } = this.data;
    if (this.addBtn.contains(target)) befriend(this, [info]);
    else if (this.talkBtn.contains(target)) App.friendSys.talkTo(info);
    else FriendListItemAlertView.show(this, info, type, this.globalToLocal(stageX, stageY));
  }
}
