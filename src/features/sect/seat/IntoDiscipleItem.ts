/*
 * Draws one row in the list of possible disciples and lets the head of the sect appoint or dismiss
 * the member shown there. A tap goes to a handler that checks App.martialArt, then to choose,
 * which sends the request. Neither step changes the elite list here: the row looks different only
 * once that list itself has changed and the row is drawn again.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { MartialArtMsgProxy } from '../state/MartialArtMsgProxy.ts';
import type { SectMember } from '../state/protocol.ts';
import { eliteLimit } from '../state/rules.ts';
import { MemberRow } from './MemberRow.ts';

const POWER = 5000;
const EXPERIENCE = 5;

/** Somebody whom the head can choose as a disciple, or has chosen. */
export class IntoDiscipleItem extends MemberRow {
  declare appointBtn: Button;
  declare dismissBtn: Button;
  declare eliteGroup: DisplayObject;
  declare powerLab: Label;
  declare lessonLab: Label;

  override initView(): void {
    this.appointBtn.label = Language.getString('martialart66');
    this.powerLab.text = Language.getString('martialart48', POWER);
    this.lessonLab.text = Language.getString('martialart65', EXPERIENCE);
  }

  override initEvent(): void {
    super.initEvent();
    this.appointBtn.addEventListener(Events.TOUCH_TAP, this.__appointHandler, this);
    this.dismissBtn.addEventListener(Events.TOUCH_TAP, this.__dismissHandler, this);
  }

  protected override updateState({ uid }: SectMember): void {
    // Appoint and dismiss exclude each other, as both depend on isElite. Somebody who is not the
    // head still sees the appoint button and gets a tip when tapping it, but never sees the
    // dismiss button.
    const isElite = App.martialArt.memberList.elite.includes(uid);
    showPart(this.eliteGroup, isElite);
    showPart(this.appointBtn, !isElite);
    showPart(this.dismissBtn, isElite && App.martialArt.isHead);
  }

  private __appointHandler(): void {
    // The head is checked before the limit, so others read martialart75 even when the elite list
    // is full.
    const { isHead, memberList } = App.martialArt;
    if (!isHead) msgTip(Language.getString('martialart75'));
    else if (memberList.elite.length >= eliteLimit()) msgTip(Language.getString('martialart76'));
    else this.choose(1);
  }

  private __dismissHandler(): void {
    if (App.martialArt.isHead) this.choose(2);
  }

  private choose(op: 1 | 2): void {
    // An op of 1 appoints and 2 dismisses.
    sendOnce(this, () => MartialArtMsgProxy.factionElite(op, this.data.uid), GEvent.MARTIALT_LIST);
  }
}
