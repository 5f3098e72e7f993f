/*
 * Plays the server's part for mail. At login it greets a new role, drops old letters and sends the
 * list in brief; details follow for one mail when asked. Claiming and clearing both work on the
 * player's mail book, where `claimed` decides whether goods still wait, and then tell the client
 * what has changed.
 */
import { BAGS } from '#core/player/bags';
import { MailKind } from '#core/tables/MailKind';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { TextKey } from '#core/text/TextTable';
import { DAY_SECONDS } from '#core/time/dayStart';
import { give, hasRoom } from '#server/core/bag';
import { type Mail, mailBook, mailBrief, sendMail } from '#server/core/mailBook';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { MailOp } from './protocol.ts';
import { WELCOME } from './sample/letters.ts';

const { EmailMsgProxy: Ask } = Outgoing;
const { EmailMsgProxy: Tell } = Incoming;

/** Letters without goods are kept for so many days. */
const KEPT = 30;

const greeting = slice('welcomeMail', () => ({ sent: false }));

const holdsGoods = ({ goods, claimed }: Mail) => goods.length > 0 && !claimed;
/**
 * All kinds but that of game masters count as one: kind 1 also matches a mail of type 3.
 */
const isOf = (kind: number) => (mail: Mail) =>
  (mail.send_type === MailKind.MASTER) === (kind === MailKind.MASTER);

export default defineWorld({
  login: {
    counters: (player) => {
      if (!greeting(player).sent) welcome(player);
      dropOld(player);
      // Comes last, so that the list has the welcome letters and lacks what was just dropped.
      player.send(Tell.emailListUpdate, mailBook(player).mails.map(mailBrief));
    },
  },
  newDay: dropOld,

  requests: {
    [Ask.requestEmailDetal]: (player, _, eid) => {
      const mail = mailBook(player).mails.find((one) => one.eid === whole(eid));
      if (mail) player.send(Tell.emailDetailUpdate, [detailsOf(mail)]);
    },
    [Ask.receiveEmailAnnex]: (player, op, eid, kind) => {
      const { mails } = mailBook(player);
      if (op === MailOp.CLAIM)
        claim(
          player,
          mails.filter((mail) => mail.eid === whole(eid)),
        );
      else if (op === MailOp.CLAIM_ALL) claim(player, mails.filter(isOf(whole(kind))));
      else if (op === MailOp.CLEAR) discard(player, mails.filter(isOf(whole(kind))));
    },
  },
});

function welcome(player: Player): void {
  greeting(player).sent = true;
  sendMail(player, WELCOME.house);
  sendMail(player, { kind: MailKind.MASTER, ...WELCOME.masters });
}

/**
 * Turns the list of goods into numbered slots, counted from 1: a first entry of 5 jade becomes
 * `annex1: 101201601` and `count1: 5`.
 */
function detailsOf(mail: Mail) {
  const goods = mail.goods.flatMap(({ tid, count }, index) => [
    [`annex${index + 1}`, tid],
    [`count${index + 1}`, count],
  ]);
  return { ...mailBrief(mail), text: mail.text, ...Object.fromEntries(goods) };
}

/** Hands out what lies in some mail, the oldest first. What finds no room stays there. */
function claim(player: Player, mails: readonly Mail[]): void {
  const waiting = mails.filter(holdsGoods);
  if (!waiting.length) player.notice('email5');
  let full: TextKey | undefined;
  const claimed = waiting.filter((mail) => {
    // A single thing without room keeps the whole mail back, so no mail is ever handed out in
    // part. `??=` keeps the first full bag for the notice: gear 200101010 leads to `BAGS[2]`.
    const homeless = mail.goods.find(({ tid }) => !hasRoom(player, tid));
    if (homeless) full ??= BAGS[Math.floor(homeless.tid / 100_000_000)]?.full;
    else {
      mail.claimed = true;
      // Given inside the filter, so that `hasRoom` for the next mail already counts these goods.
      give(player, mail.goods, { show: true });
    }
    return !homeless;
  });
  if (claimed.length) player.send(Tell.emailDetailUpdate, claimed.map(detailsOf));
  if (full) player.notice(full);
}

/** Throws mail away, but none whose goods still wait. */
function discard(player: Player, mails: readonly Mail[]): void {
  const gone = new Set(mails.filter((mail) => !holdsGoods(mail)));
  if (!gone.size) return;
  const book = mailBook(player);
  book.mails = book.mails.filter((mail) => !gone.has(mail));
  player.send(
    Tell.deleteEmail,
    [...gone].map(({ eid }) => ({ eid })),
  );
}

function dropOld(player: Player): void {
  // A mail of exactly 30 days stays, as the comparison is strict. `discard` also spares older ones
  // whose goods still wait.
  const oldest = player.game.clock.second() - KEPT * DAY_SECONDS;
  discard(
    player,
    mailBook(player).mails.filter(({ time }) => time < oldest),
  );
}
