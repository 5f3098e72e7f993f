/*
 * Draws one row of the wall and sends the player's reply to it. Each draw fills the labels from
 * the entry, words them by `teaches`, and decides which of the three buttons show. A tap reads
 * `this.data` only when it happens, so a reply goes to whoever the row shows at that moment, not
 * to the entry it was first drawn with.
 */
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import type { HeadCell } from '#widgets/base/HeadCell';
import { showPart } from '#widgets/dialogs/showPart';
import { ApprenticeshipMsgProxy } from './ApprenticeshipMsgProxy.ts';
import { Op, type WallEntry } from './protocol.ts';

/** An entry, of which one may call the player. */
export interface Notice extends WallEntry {
  /**
   * Worked out by the wall view from the entry's kind and place, and shown as the dot on
   * `answerBtn`.
   */
  calls: boolean;
}

/** Somebody on the wall, with what the player can answer. */
export class ApprenticeShipWallItem extends BaseItemRenderer<Notice> {
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare infoLab: Label;
  declare wordsLab: Label;
  declare roleLab: Label;
  declare answerBtn: Button;
  declare refuseBtn: Button;
  declare withdrawBtn: Button;

  override initEvent(): void {
    const taps: [DisplayObject, () => void][] = [
      [this.headCell, this.__lookHandler],
      [this.answerBtn, () => this.send(Op.ANSWER, this.data.uid)],
      [this.refuseBtn, () => this.send(Op.REFUSE, this.data.uid)],
      [this.withdrawBtn, () => this.send(Op.POST)],
    ];
    for (const [part, tapped] of taps) part.addEventListener(Events.TOUCH_TAP, tapped, this);
  }

  protected override draw({ uid, userInfoMap, kind, teaches, words, calls }: Notice): void {
    const { name = '', grade = 0, vip = 0, cap = 0 } = userInfoMap;
    // Both ids are turned into strings, so that 7 and '7' count as the same player.
    const isOwn = String(uid) === String(App.playerVo.uid);
    this.skinState = teaches ? 'mentor' : undefined;
    this.headCell.showPlayer(userInfoMap);
    this.nameLab.text = name;
    const info = [
      Language.getString('public028', grade),
      vip && Language.getString('seat_vip', vip),
      Language.getString('rank30', NumberUtil.goodsCount(cap)),
    ];
    // A vip of 0 stays 0 in the array and is filtered out, so no stray separator is left between
    // the other two.
    this.infoLab.text = info.filter(Boolean).join(' · ');
    this.roleLab.text = Language.getString(teaches ? 'mentor_seeks_pupils' : 'mentor_seeks_mentor');
    // Only null or undefined words fall back to a stock line: an entry of kind 'asks' with
    // `teaches` false takes index 1, 'mentor_wants_to_learn'.
    this.wordsLab.text = words ?? Language.getString(texts[kind][teaches ? 0 : 1]);
    this.answerBtn.label = Language.getString(teaches ? 'mentor_learn' : 'mentor_teach');
    // The player's own entry swaps the answer for the button that takes it down.
    showPart(this.answerBtn, !isOwn);
    showPart(this.refuseBtn, kind === 'asks');
    showPart(this.withdrawBtn, isOwn);
    showDot(this.answerBtn, calls);
  }

  /**
   * Without a uid the proxy sends null in its place. Taking a notice down is therefore `Op.POST`
   * with no values, while hanging one is the same op with a side and words.
   */
  private send(op: number, uid?: number | string): void {
    const request = () => ApprenticeshipMsgProxy.sendTeacherPupil(op, uid);
    sendOnce(this, request, [GEvent.APPRENTICE_SHIP_WALL, GEvent.APPRENTICE_SHIP_INFO]);
  }

  private __lookHandler(): void {
    App.ui.popupByName(UIConst.APPRENTICE_SHIP, 'ApprenticeShipInfoView', this.data);
  }
}

/** What somebody says who has written nothing: as a mentor, and as a pupil. */
const texts = {
  asks: ['mentor_wants_to_teach', 'mentor_wants_to_learn'],
  found: ['mentor_could_teach', 'mentor_could_learn'],
  notice: ['mentor_could_teach', 'mentor_could_learn'],
} as const satisfies Record<WallEntry['kind'], readonly [string, string]>;
