/*
 * Carries mail between the server and `App.email`. Each incoming message changes the manager's
 * mail first and fires its event after that, so whoever listens finds the mail up to date. The
 * events for details and deletions also carry the eids they are about. Requests change nothing
 * here; mail changes only when a message comes in.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { MailMessage, MailOp } from './protocol.ts';

const In = Incoming.EmailMsgProxy;
const Out = Outgoing.EmailMsgProxy;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.emailDetailUpdate]: readonly MailMessage[];
    [In.deleteEmail]: readonly Pick<MailMessage, 'eid'>[];
    [In.emailListUpdate]: readonly MailMessage[];
    [In.emailListUpdate2]: readonly MailMessage[];
  }
}

export class EmailMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    for (const id of [In.emailListUpdate, In.emailListUpdate2]) this.hear(id, this.__listHandler);
    this.hear(In.emailDetailUpdate, this.__detailHandler);
    this.hear(In.deleteEmail, this.__deleteHandler);
  }

  /** Asks for the words and the goods of a mail. */
  static requestEmailDetal(eid: number): void {
    App.socket.sendArgs(Out.requestEmailDetal, null, eid);
  }

  static readonly receiveEmailAnnex = request<
    [op: typeof MailOp.CLAIM, eid: number] | [op: number, eid: null, kind: number]
  >(Out.receiveEmailAnnex);

  private __listHandler(mails: readonly MailMessage[]): void {
    // False also for mail whose goods were known: a new list means that its details must be asked
    // for again, while the words and goods merged earlier stay.
    App.email.merge(mails, false);
    DispatcherManager.dispatch(GEvent.EMAIL_LIST_UPDATE);
  }

  private __detailHandler(mails: readonly MailMessage[]): void {
    DispatcherManager.dispatch(GEvent.EMAIL_DETAIL_UPDATE, App.email.merge(mails, true));
  }

  private __deleteHandler(mails: readonly Pick<MailMessage, 'eid'>[]): void {
    // An eid that the manager does not hold yields undefined and falls out here, so the event
    // names only mail that was really removed.
    const gone = mails.filter(({ eid }) => App.email.deleteEmailInfo(eid)).map(({ eid }) => eid);
    DispatcherManager.dispatch(GEvent.DELETE_EMAIL, gone);
  }
}
