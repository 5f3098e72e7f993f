import { LEFT } from '#activities/sample';
import { type Amount, amountsOf, type Cost } from '#core/goods/enough';
import { MailKind } from '#core/tables/MailKind';
import { Incoming } from '#core/tables/messages';
import type { TextKey } from '#core/text/TextTable';
import { slice } from '../defineWorld.ts';
import type { Player } from '../Player.ts';
import { textFor } from './tongue.ts';

export interface Mail {
  eid: number;
  send_type: number;
  /** A notice by its id, which players read in their language, or plain words. */
  title: string;
  text: string;
  /** What stands in the places of the notice. */
  params?: (string | number)[];
  /** The server's second. */
  time: number;
  /** Up to four, until they are claimed. */
  goods: Amount[];
  claimed?: boolean;
}

const PLACES = 4;
/** What is left of something without a name, or of too much to name. */
const REWARDS: TextKey = '107';
/** So many letters of names have room in the title of a mail. */
const LONGEST = 24;

/** A player's mails, the newest last. */
export const mailBook = slice('mail', () => ({ lastId: 0, mails: [] as Mail[] }));

/** What a list of mails tells of one. Its words and goods come when it is looked at. */
export function mailBrief({ eid, send_type, title, params, time, goods, claimed }: Mail) {
  return { eid, send_type, title, params, time, hasannex: goods.length > 0 && !claimed };
}

/** Writes to a player, who hears of it at once or at the next log-in. More than four goods come in several mails. */
export function sendMail(
  player: Player,
  {
    kind = MailKind.SYSTEM,
    goods,
    params,
    ...words
  }: {
    kind?: number;
    title: string;
    text: string;
    /** The same in all of them, or by the goods that one holds. */
    params?: Mail['params'] | ((goods: readonly Amount[]) => Mail['params']);
    goods?: Cost;
  },
): void {
  const book = mailBook(player);
  const amounts = amountsOf(goods);
  const time = player.game.clock.second();
  const sent: Mail[] = [];
  do {
    const held = amounts.splice(0, PLACES);
    const own = typeof params === 'function' ? params(held) : params;
    const mail = { ...words, eid: ++book.lastId, send_type: kind, time, goods: held };
    sent.push(own ? { ...mail, params: own } : mail);
  } while (amounts.length);
  book.mails.push(...sent);
  player.send(Incoming.EmailMsgProxy.emailListUpdate2, sent.map(mailBrief));
}

/** What a day that is ending has left behind, and the names of what it is from. */
const leftovers = new WeakMap<Player, readonly (Amount & { from: TextKey })[]>();
/** What is being settled just now. */
let origin: TextKey | undefined;

/** Lets the letter say what is from there that is left meanwhile. */
export function leftFrom<Result>(name: TextKey | undefined, settle: () => Result): Result {
  const outer = origin;
  origin = name ?? outer;
  try {
    return settle();
  } finally {
    origin = outer;
  }
}

/** Sends what was paid for or reached, and not fetched in time. All that ends at once, as with a day, comes together. */
export function sendLeft(player: Player, goods: Cost | undefined, name = origin): void {
  const left = amountsOf(goods).map((amount) => ({ ...amount, from: name ?? REWARDS }));
  if (!left.length) return;
  leftovers.set(player, [...(leftovers.get(player) ?? []), ...left]);
  if (player.due) player.due.add(post);
  else if (!away.has(player)) post(player);
}

function post(player: Player): void {
  const left = leftovers.get(player);
  if (!left) return;
  leftovers.delete(player);
  const namesOf = (held: readonly Amount[]) => {
    const there = left.filter(({ tid }) => held.some((one) => one.tid === tid));
    const names = new Set(there.map(({ from }) => textFor(player, from)));
    const [all, rewards] = [[...names].join(', '), textFor(player, REWARDS)];
    // Beside other names, that of what has none would say nothing.
    return [names.has(rewards) || all.length > LONGEST ? rewards : all];
  };
  sendMail(player, { ...LEFT, params: namesOf, goods: left });
}

const away = new WeakSet<Player>();

/** Whether what a claim gives now goes to the mail: see `claimByMail`. */
export const comesByMail = (player: Player): boolean => away.has(player);

/** Claims for somebody who hasn't. What is given meanwhile comes by mail, as what was left. */
export function claimByMail(player: Player, claim: () => void): void {
  const isWithin = away.has(player);
  away.add(player);
  try {
    claim();
  } finally {
    if (!isWithin) away.delete(player);
    if (!isWithin && !player.due) post(player);
  }
}
