import { Channel } from '#core/chat/channels';
import { personOf, speaker, speakerOf } from '#core/chat/sample/people';
import { TemplateManager } from '#core/data/TemplateManager';
import { Incoming } from '#core/tables/messages';
import { give, pay } from '#server/core/bag';
import type { MadeUpPlayer } from '#server/core/madeUpPlayers';
import { sendMail } from '#server/core/mailBook';
import { tellLine } from '#server/core/news';
import { inTongueOf } from '#server/core/tongue';
import { leaveWord } from '#server/core/word';
import type { Player } from '#server/Player';
import type { CardWish } from '../../../family/state/protocol.ts';
import {
  contribute,
  familySlice,
  folkAround,
  isMember,
  relativesOnline,
} from '../../../family/state/sample/families.ts';
import { cards } from './goods.ts';
import { GIVEN } from './letters.ts';

/** What those who ask may add up to, and how many made-up players do so a day. */
const MOST = 20;
const FOLK = 2;
/** Milliseconds until a relative has found the card, and how many cards they spare for one player a day. */
const SEARCH = 20_000;
const SPARED = 2;
/** Contribution for a card that was given. */
const THANKS = 10;

interface Wish {
  uid: number;
  tid: number;
}

/** The cards that a family asks for today. */
const book = familySlice('blessings', () => ({
  run: 0,
  day: 0,
  wishes: [] as Wish[],
  helped: {} as Record<number, number>,
}));

/** The wishes of the run that is on. Each day some more relatives have one. */
function wishesOf(player: Player, run: number) {
  const own = book(player);
  if (own.run !== run) Object.assign(own, { run, day: 0, wishes: [], helped: {} });
  if (own.day === player.day) return own;
  Object.assign(own, { day: player.day, helped: {} });
  const folk = folkAround(player).slice(0, FOLK);
  for (const [index, { id }] of folk.entries())
    add(own.wishes, { uid: id, tid: cards[(player.day + index) % cards.length] });
  return own;
}

function add(wishes: Wish[], wish: Wish): void {
  const isOpen = wishes.some(({ uid, tid }) => uid === wish.uid && tid === wish.tid);
  if (!isOpen && wishes.length < MOST) wishes.push(wish);
}

export function tellWishes(player: Player, run: number): void {
  const { wishes } = wishesOf(player, run);
  const needRedBagmemberList = wishes.flatMap(({ uid, tid }): CardWish[] => {
    const person = personOf(player, uid);
    if (!person) return [];
    const { name, sex, card } = person;
    return [{ uid, name, sex, head: card.head ?? 1, hfrm: card.hfrm ?? 1, item: { [tid]: 1 } }];
  });
  player.send(Incoming.FamilyMsgProxy.familyInfoUpdate, { needRedBagmemberList });
}

function tellAll(player: Player, run: number): void {
  for (const one of relativesOnline(player)) tellWishes(one, run);
}

/** Says something in the family, to each in his language. */
function say(player: Player, who: Player | MadeUpPlayer, words: string, card = ''): void {
  const line = { ...('record' in who ? speaker(who) : speakerOf(who)), op: Channel.FAMILY };
  for (const one of relativesOnline(player)) {
    const text = inTongueOf(one, words).replace('{}', inTongueOf(one, card));
    tellLine(player.realm, { ...line, text }, [one]);
  }
}

const nameOf = (tid: number) => TemplateManager.getGoodsTempsById(tid)?.name ?? '';

/** A member asks for a card. Some relatives have one to spare. */
export function ask(player: Player, tid: number, run: number): void {
  if (!isMember(player) || !cards.includes(tid)) return;
  add(wishesOf(player, run).wishes, { uid: player.id, tid });
  tellAll(player, run);
  search(player, run);
}

export function askAloud(player: Player, tid: number): void {
  if (isMember(player) && cards.includes(tid))
    say(player, player, 'Who can spare this card: {}?', nameOf(tid));
}

/** Also for those who asked before they left, and on each new day. */
export function search(player: Player, run: number): void {
  player.game.clock.after(SEARCH, () => {
    const own = wishesOf(player, run);
    const wish = own.wishes.find(({ uid }) => uid === player.id);
    const [helper] = folkAround(player);
    if (!wish || !helper || !player.session || (own.helped[player.id] ?? 0) >= SPARED) return;
    own.helped[player.id] = (own.helped[player.id] ?? 0) + 1;
    own.wishes.splice(own.wishes.indexOf(wish), 1);
    give(player, { tid: wish.tid, count: 1 }, { show: true });
    say(player, helper, 'Here, I had two of them.');
    tellAll(player, run);
    search(player, run);
  });
}

/** Whoever gets a card reads from whom, at once or when he comes back. */
function hand(taker: Player, giver: Player, tid: number): void {
  const goods = { tid, count: 1 };
  if (!taker.session) {
    sendMail(taker, { ...GIVEN, params: [giver.name], goods });
    return;
  }
  give(taker, goods, { show: true });
  leaveWord(taker, 'blessings_given', giver.name, inTongueOf(taker, nameOf(tid)));
}

/** Gives a card to a relative who has asked for it. */
export function fulfil(player: Player, taker: number, tid: number, run: number): void {
  const own = wishesOf(player, run);
  const wish = own.wishes.find((one) => one.uid === taker && one.tid === tid);
  const person = wish && taker !== player.id ? personOf(player, taker) : undefined;
  // Somebody else was faster, or the relative has left.
  if (!wish || !person) player.notice('blessings_helped');
  else if (!pay(player, { tid, count: 1 })) player.notice('public015');
  else {
    own.wishes.splice(own.wishes.indexOf(wish), 1);
    if (person.role) hand(person.role, player, tid);
    if (person.madeUp) say(player, person.madeUp, 'Just what I was missing. Thank you!');
    contribute(player, THANKS);
  }
  tellAll(player, run);
}
