/*
 * Lists the mail of one kind and lets the player claim or clear it all. `preData` sets the kind,
 * `initData` refills `mails` from `App.email`, and `updateButtons` derives buttons, dot and scene
 * from that collection. Claiming may first have to ask what some mail holds; the claim itself then
 * goes out as one request for the whole kind.
 */
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { MailKind } from '#core/tables/MailKind';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { setScene } from '#widgets/figure/SceneView';
import { EmailGoodsItemRenderer } from './EmailGoodsItemRenderer.ts';
import type { Email } from './EmailManager.ts';
import { EmailMsgProxy } from './EmailMsgProxy.ts';
import { goodsOf, MAIL_EVENTS, withDetails } from './mails.ts';
import { MailOp } from './protocol.ts';

const EQUIPMENT = 2;
/** Servers hang up on whoever sends a hundred requests in a second. */
const ASKED_AT_ONCE = 50;

/** Each button stands in the middle while it is alone. */
const CLAIM_ALL = { alone: { left: 52, right: 52 }, beside: { left: 136, right: 0 } };
/**
 * The undefined values matter: `Object.assign` overwrites what the other state has set, so `left`
 * and `horizontalCenter` never hold at the same time.
 */
const CLEAR = {
  alone: { left: undefined, horizontalCenter: 0 },
  beside: { left: 4, horizontalCenter: undefined },
};

/** All mail of a kind, the latest first. */
export class EmailView extends BaseUI {
  declare mailList: List;
  declare claimAllBtn: Button;
  declare clearBtn: Button;
  /**
   * The list shows this very object, so it is refilled and never replaced.
   */
  private readonly mails = new ArrayCollection<Email>();
  private kind: number = MailKind.SYSTEM;

  override preData(kind: number): void {
    this.kind = kind;
    this.initData();
  }

  override initView(): void {
    this.mailList.itemRenderer = EmailGoodsItemRenderer;
    this.mailList.dataProvider = this.mails;
    // It comes only if something waits.
    showPart(this.claimAllBtn, false);
  }

  override initEvent(): void {
    this.claimAllBtn.addEventListener(Events.TOUCH_TAP, this.__claimAllHandler, this);
    this.clearBtn.addEventListener(Events.TOUCH_TAP, this.__clearHandler, this);
    this.listen([GEvent.EMAIL_LIST_UPDATE, GEvent.DELETE_EMAIL], this.initData);
    // The rows hear for themselves what is in their mail.
    this.listen(GEvent.EMAIL_DETAIL_UPDATE, this.updateButtons);
  }

  override initData(): void {
    // A copy, because `sort` works in place and would reorder the manager's own array.
    const emails = [...App.email.emailArray(this.kind)];
    this.mails.replaceAll(emails.sort((a, b) => b.time - a.time || b.eid - a.eid));
    this.updateButtons();
  }

  private updateButtons(): void {
    const { length } = this.waiting;
    showPart(this.claimAllBtn, length > 0);
    showDot(this.claimAllBtn, length > 0);
    // Whatever does not wait can be cleared. Of 5 mails with 2 waiting, 2 < 5 puts both buttons
    // side by side; with all 5 waiting, only the claim button shows; with none waiting, only the
    // other. An empty list gives 0 < 0 and shows neither.
    const hasRead = length < this.mails.length;
    showPart(this.clearBtn, hasRead);
    Object.assign(this.claimAllBtn, hasRead ? CLAIM_ALL.beside : CLAIM_ALL.alone);
    Object.assign(this.clearBtn, length ? CLEAR.beside : CLEAR.alone);
    setScene(this, {
      relic: this.kind === MailKind.MASTER ? 'quill' : 'letter',
      name: Language.getString(this.kind === MailKind.MASTER ? 'mail_from_masters' : 'mail_from_house'),
      note: Language.getString(length ? 'mail_waiting' : 'mail_all_read'),
      value: length || '',
    });
  }

  private get waiting(): Email[] {
    return this.mails.source.filter(({ hasannex }) => hasannex);
  }

  /** Gear can make room for itself. What else finds none stays in its mail, and the server says so. */
  private __claimAllHandler(): void {
    const send = () => EmailMsgProxy.receiveEmailAnnex(MailOp.CLAIM_ALL, null, this.kind);
    const claim = () => {
      // Gathered when the claim runs and not at the tap, since the answers have filled in the
      // goods by then.
      const gear = this.waiting.flatMap(goodsOf).filter(({ masterType }) => masterType === EQUIPMENT);
      withBagRoom(gear, () => void sendOnce(this, send, MAIL_EVENTS, { isQuick: true }));
    };
    // Nobody has asked yet what lies in those further down the list.
    const isFull = App.player.checkBagFullByType(EQUIPMENT);
    // Details are needed only while the equipment bag is full, because only then must gear make
    // room. Of 120 unknown mails the first 50 are asked for, and `withDetails` waits for those
    // alone.
    const unknown = isFull ? this.waiting.filter(({ requested }) => !requested).slice(0, ASKED_AT_ONCE) : [];
    const ask = () => {
      for (const { eid } of unknown) EmailMsgProxy.requestEmailDetal(eid);
    };
    // A further tap while the answers are still on their way ends here, so nothing is asked for
    // twice and no second claim lines up.
    if (unknown.length && !sendOnce(this, ask, GEvent.EMAIL_DETAIL_UPDATE, { isQuick: true })) return;
    App.indulge.checkIncome(() => withDetails(this, unknown, claim));
  }

  private __clearHandler(): void {
    Alert.show2({
      text: Language.getString('mail_clear_ask'),
      confirmCall: () => EmailMsgProxy.receiveEmailAnnex(MailOp.CLEAR, null, this.kind),
    });
  }
}
