/*
 * Draws one note of the wall and turns taps on it into requests. The kind of the note decides on
 * the look and on which buttons appear, while the entry gives the person and the wall tells where
 * a request belongs. All four requests run through send, which waits for the same set of answers.
 */
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { ChatVO } from '#core/player/ChatVO';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, Events, type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import type { HeadCell } from '#widgets/base/HeadCell';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import { CpMsgProxy } from '../core/CpMsgProxy.ts';
import type { WallEntry } from '../core/protocol.ts';

/** A note on the wall: the player's own, somebody else's, or one that asks the player alone. */
export interface Note {
  entry: WallEntry;
  wall: number;
  kind: 'own' | 'post' | 'proposal';
}

/**
 * Withdrawing, proposing and replying aren't all answered by the same message, so a request waits
 * for any of these.
 */
const ANSWERS = [GEvent.CP_CPINFO, GEvent.CP_WALL_PROPOSEINFO, GEvent.CP_CROSS_WALL_UADATAINFO];
/**
 * Sent to the server as they are.
 */
const [NO, YES] = [0, 1];

/** A note, with all that can be done about it. */
export class CpWallItem extends BaseItemRenderer<Note> {
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare infoLab: Label;
  declare wordsLab: Label;
  declare answerBtn: Button;
  declare withdrawBtn: Button;
  declare acceptBtn: Button;
  declare refuseBtn: Button;

  override initEvent(): void {
    // The arrow functions read this.data when tapped, not when the listeners are added, because a
    // renderer may be given another note later.
    const taps: [Button | HeadCell, () => void][] = [
      [this.headCell, this.__lookHandler],
      [this.answerBtn, this.__answerHandler],
      [this.withdrawBtn, () => this.send(() => CpMsgProxy.sendWallPost(this.data.wall, null))],
      [this.acceptBtn, () => this.reply(YES)],
      [this.refuseBtn, () => this.reply(NO)],
    ];
    for (const [part, tapped] of taps) part.addEventListener(Events.TOUCH_TAP, tapped, this);
  }

  protected override draw({ entry, kind }: Note): void {
    // Fields of an entry may be missing, so each that is needed for drawing has a default. vip and
    // cap have none, since they are left out of the line instead.
    const {
      name = '',
      sex = 1,
      head,
      hGrade = 0,
      hfrm,
      hfGrade = 0,
      grade = 1,
      vip,
      cap,
      words = '',
    } = entry;
    this.skinState = kind === 'proposal' ? 'proposal' : 'up';
    // A head that is missing, 0 or no number becomes picture 1.
    this.headCell.setData(Number(head) || 1, hGrade, hfrm || 1, hfGrade, sex);
    this.nameLab.text = name;
    const info = [
      Language.getString('public028', grade),
      vip && Language.getString('seat_vip', vip),
      cap && Language.getString('wall_power', NumberUtil.goodsCount(cap)),
    ];
    // Empty parts are dropped before joining, so a player with vip 0 and no cap shows the grade
    // alone, without a stray dot.
    this.infoLab.text = info.filter(Boolean).join(' · ');
    this.wordsLab.text = kind === 'proposal' ? Language.getString('wall_asks') : words;
    const isMarried = App.cp.isMarried;
    // Somebody married can still read the posts but not answer them.
    showPart(this.answerBtn, kind === 'post' && !isMarried);
    showPart(this.withdrawBtn, kind === 'own');
    showPart(this.acceptBtn, kind === 'proposal');
    showPart(this.refuseBtn, kind === 'proposal');
    showDot(this.acceptBtn, kind === 'proposal');
  }

  private send(request: () => void): void {
    // The item itself stands for the request, not the tapped button, so accepting and refusing
    // share one wait.
    sendOnce(this, request, ANSWERS);
  }

  private reply(answer: number): void {
    const { uid = 0 } = this.data.entry;
    this.send(() => CpMsgProxy.sendWallReply(uid, answer));
  }

  /** It marries at once, so that nobody does it by a slip of the finger. */
  private __answerHandler(): void {
    // Taken before the alert opens: the confirmation then concerns the note that was tapped, even
    // if this renderer shows another by then.
    const { entry, wall } = this.data;
    const { uid = 0, name = '' } = entry;
    Alert.show2({
      text: Language.getString('wall_sure', name),
      confirmCall: () => this.send(() => CpMsgProxy.sendWallPropose(wall, uid)),
    });
  }

  private __lookHandler(): void {
    const { uid, name, sex } = this.data.entry;
    App.ui.popupByName(UIConst.CHAT, 'PlayerInfoAlert', Object.assign(new ChatVO(), { uid, name, sex }));
  }
}

// The skin of the wall names its renderer by this string, so this module has to be loaded before a
// list is drawn.
registerPart('CpWallItem', CpWallItem);

declare module '#engine/ui/parts' {
  interface PartKinds {
    CpWallItem: CpWallItem;
  }
}
