import { App } from '#core/App';
import { noticeMarkup } from '#core/chat/bulletins';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { later, type Owner } from '#core/time/later';
import { parseMarkup } from '#engine';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { Email } from './EmailManager.ts';
import { EmailMsgProxy } from './EmailMsgProxy.ts';
import { MAIL_SLOTS, MailOp } from './protocol.ts';

/** After these, mail is no longer what it was. */
export const MAIL_EVENTS = [GEvent.EMAIL_LIST_UPDATE, GEvent.EMAIL_DETAIL_UPDATE, GEvent.DELETE_EMAIL];

/** Milliseconds that a tap waits for what the mail holds. */
const PATIENCE = 5000;

export const titleOf = ({ title, params }: Email) => parseMarkup(noticeMarkup(title, params));
export const wordsOf = ({ text = '', params }: Email) => parseMarkup(noticeMarkup(text, params));

export function goodsOf(email: Email): GoodsInfo[] {
  const amounts = MAIL_SLOTS.filter((slot) => email[`annex${slot}`]).map(
    (slot) => `${email[`annex${slot}`]},${email[`count${slot}`] ?? 0}`,
  );
  return goodsList(amounts.join('|'));
}

/** Claims the goods of a mail, once it is known what they are and the bags have room for them. */
export function claimMail(view: Owner, email: Email): void {
  if (!email.hasannex) {
    msgTip(Language.getString('email5'));
    return;
  }
  const send = () => EmailMsgProxy.receiveEmailAnnex(MailOp.CLAIM, email.eid);
  App.indulge.checkIncome(() =>
    withDetails(view, [email], () =>
      withBagRoom(goodsOf(email), () => void sendOnce(view, send, MAIL_EVENTS, { isQuick: true })),
    ),
  );
}

/** Whoever shows a mail has asked what it holds; the answer may still be on its way. */
export function withDetails(view: Owner, emails: readonly Email[], act: () => void): void {
  const areKnown = () => emails.every(({ requested }) => requested);
  if (areKnown()) {
    act();
    return;
  }
  const stop = () => DispatcherManager.removeListener(GEvent.EMAIL_DETAIL_UPDATE, heard);
  const heard = () => {
    if (view.disposed || areKnown()) stop();
    if (!view.disposed && areKnown()) act();
  };
  DispatcherManager.addListener(GEvent.EMAIL_DETAIL_UPDATE, heard);
  later(view, PATIENCE, stop);
}
