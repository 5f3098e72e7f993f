/*
 * Offers commands to game masters and runs those they send back. ORDERS is the source for both
 * ways: scripts turns it into texts with places for the client to fill, and run takes a filled
 * text apart and finds its entry again by the first word. Most orders hand their value to the
 * start of the same name that some part of the world contributes, and mail is sent directly. The
 * reply repeats the command with a mark for done or refused.
 */
import type { GmScript } from '#core/chat/ChatManager';
import { MailKind } from '#core/tables/MailKind';
import { Incoming, Outgoing } from '#core/tables/messages';
import { goodsTemplate } from '#server/core/bag';
import { sendMail } from '#server/core/mailBook';
import { isMaster, role } from '#server/core/records';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { BadRequest, text, whole } from '#server/values';
import { OWN_ID } from './protocol.ts';
import { LETTER } from './sample/letter.ts';

const { ChatMsgProxy: Ask } = Outgoing;
const { ChatMsgProxy: Tell } = Incoming;

/**
 * The longest command in characters, with its word, id and quotes.
 */
const LONGEST = 200;
const MOST_GOODS = 99_999;

/** What a game master can have done, mostly to the own role. */
interface Order {
  id: number;
  name: string;
  /** What it asks for, by the keys of texts. */
  asks: readonly string[];
  /**
   * The values arrive as text in the order of asks, and each order has to check its own.
   */
  run: (master: Player, ...values: string[]) => void;
}

/** The same as a start further on. */
const start =
  (field: string): Order['run'] =>
  (master, value) => {
    // Looks for the first contribution that has the field itself. If there is none, nothing
    // happens and the order still counts as done.
    const starts = master.game.contributions('starts').find((one) => Object.hasOwn(one, field));
    starts?.[field](master, value);
  };

const ORDERS: Readonly<Record<string, Order>> = {
  chapter: { id: 1, name: 'gm_chapter', asks: ['gm_ask_chapter'], run: start('chapter') },
  level: { id: 2, name: 'gm_level', asks: ['gm_ask_level'], run: start('level') },
  vip: { id: 3, name: 'gm_vip', asks: ['gm_ask_vip'], run: start('vip') },
  goods: {
    id: 10_004,
    name: 'gm_goods',
    asks: ['gm_ask_goods', 'gm_ask_count'],
    // The start wants one text, so tid 12 and count 30 become "12x30".
    run: (master, ...goods) => start('goods')(master, amountOf(goods).join('x')),
  },
  mail: {
    id: 10_005,
    name: 'gm_mail',
    asks: ['gm_ask_goods', 'gm_ask_count', 'gm_ask_player'],
    run: ({ game }, goods, count, uid) => {
      // The reader may be somebody other than the master; the id in the command itself must be the
      // master's own.
      const reader = game.players.get(whole(Number(uid), 1));
      if (!reader) throw new BadRequest('nobody has this number');
      // Goods in a mail are written with a comma: tid 12 and count 5 become "12,5".
      sendMail(reader, { kind: MailKind.MASTER, ...LETTER, goods: amountOf([goods, count]).join() });
    },
  },
};

/** The order, whose it is, and the values. */
const ORDER = /^(\w+) (\d+)((?: '[^']+')+)$/;

/**
 * For vip this gives the word, OWN_ID and '${gm_ask_vip}'. The client puts in the player's id and
 * the value, so that 1001 and 5 come back as "vip 1001 '5'", the form that ORDER reads.
 */
const scripts: readonly GmScript[] = Object.entries(ORDERS).map(([word, { id, name, asks }]) => ({
  id,
  name,
  script: [word, OWN_ID, ...asks.map((ask) => `'\${${ask}}'`)].join(' '),
}));

function run(master: Player, typed: string): void {
  // A text that doesn't fit the pattern leaves the word empty, and an empty word is no order, so
  // it is refused below.
  const [, word = '', uid, values = ''] = ORDER.exec(typed) ?? [];
  // The sender must be a game master and name his own id. Asking for an own key keeps words such
  // as "constructor", which every object inherits, from passing as orders.
  if (!isMaster(master) || !Object.hasOwn(ORDERS, word) || Number(uid) !== master.id)
    throw new BadRequest('no such order');
  ORDERS[word].run(master, ...Array.from(values.matchAll(/'([^']*)'/g), ([, value]) => value));
}

/** All orders look at their values before they change anything. */
function answer(master: Player, typed: string): void {
  let mark = '✓';
  try {
    run(master, typed);
  } catch (error) {
    // Refused values become a mark in the reply, while any other error goes on to the caller.
    if (!(error instanceof BadRequest)) throw error;
    mark = '✗';
  }
  master.send(Tell.gmOrder, { text: `${mark} ${typed}` });
}

/**
 * Goods need a template, and the count must be from 1 to MOST_GOODS; otherwise it throws before
 * anything is given.
 */
function amountOf([tid, count]: readonly string[]): [tid: number, count: number] {
  if (!goodsTemplate(Number(tid))) throw new BadRequest('no such goods');
  return [Number(tid), whole(Number(count), 1, MOST_GOODS)];
}

export default defineWorld({
  requests: {
    // Others get an empty list rather than an error, so their panel just stays empty.
    [Ask.sendGmInfo]: (player) => player.send(Tell.gmInfo, { GmInfo: isMaster(player) ? scripts : [] }),
    [Ask.sendGmOrder]: (player, order) => answer(player, text(order, LONGEST)),
  },
  /** `master:1` makes the role a game master. */
  powers: { master: (player, grade) => role.change(player, { urt: whole(Number(grade), 0, 2) }) },
});
