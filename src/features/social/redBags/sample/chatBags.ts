import { type RedBag, RedBagType } from '#core/chat/RedBagInfo';
import { company, speaker, speakerOf } from '#core/chat/sample/people';
import { parseNotation } from '#core/data/notation';
import { freeRolls } from '#core/seededRandom';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { TextKey } from '#core/text/TextTable';
import { give, held, pay } from '#server/core/bag';
import { sendMail } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { templates } from '#server/core/templates';
import { saidTo } from '#server/core/tongue';
import { vipPrivilege } from '#server/core/vip';
import { mirror, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { BadRequest } from '#server/values';
import { State } from '../protocol.ts';
import { BagNotice, type Line, note, WISHES } from './notices.ts';
import { drawShare, type Pot } from './shares.ts';

const { ChatMsgProxy: Tell } = Incoming;

interface StoredBag extends Omit<RedBag, 'maon' | 'waits' | 'left'>, Pot {
  shares: number;
  firsts: { name: string; count: number }[];
  /** How often each player has opened it, and what waits for a higher VIP grade of his. */
  takers: Record<string, number>;
  rests: Record<string, number>;
}

interface Taker {
  id: number;
  name: string;
  vip: number;
}

/** What the house puts up, and made-up people, and after how many seconds they do so again. */
const HOUSE = { shares: 40, pot: 800, every: 1800 };
const GUEST = { shares: 50, pot: 500, consume: 100, every: 2700 };
/** From this VIP grade on a share is kept whole. */
const WHOLE_FROM = 4;
/** In percent: shares of the house that are doubled, and people who open a bag within a moment, at first and later. */
const DOUBLED = 15;
const CURIOUS = [5, 0.7] as const;
const CURIOUS_FOR = 60;
const FIRSTS = 4;
/** A share so many times the usual one is talked about. */
const BIG = 1.4;
const SENDING = 23;

/** Who opens what, and how much is in it. */
export const luck = freeRolls();

const book = slice('redBags', () => ({
  lastId: 0,
  bags: [] as StoredBag[],
  houseTime: 0,
  guestTime: 0,
  big: [] as Line[],
  whole: [] as Line[],
}));

/** What the player has opened and put up today, and won in all. */
export const counts = mirror('redBagCounts', Tell.redBagCount, () => ({
  redosrpn: 0,
  apn: 0,
  totalOrd: 0,
  totalSpec: 0,
}));
const wins = slice('redBagWins', () => ({ lines: [] as Line[] }));

const setting = (name: string) => templates.configtemp?.[name]?.value;
const limits = () => parseNotation(setting(ConfigConst.RED_BAG), 'numbers');

function isThere({ realm }: { realm: Realm }, { type, time }: Pick<StoredBag, 'type' | 'time'>): boolean {
  const [, house, , guest] = parseNotation(setting(ConfigConst.RED_BAG_TIME), 'numbers');
  return time + (type === RedBagType.SYSTEM ? house : guest) > realm.game.clock.second();
}

// Telling

function seenBy(player: Player, bag: StoredBag): RedBag {
  const { id } = player;
  const { pot: _pot, takers, rests, ...shown } = bag;
  const words = shown.words && saidTo(player, shown.uid, shown.words);
  return {
    ...shown,
    ...(words && { words }),
    maon: rests[id] ? 0 : (takers[id] ?? 0),
    ...(rests[id] && { waits: WHOLE_FROM }),
  };
}

/** Players hear of red bags as soon as they may chat. */
export const mayHear = (player: Player) => role.seen(player).chapter >= StaticData.CHAT_CH;

export function tellBags(player: Player): void {
  if (!mayHear(player)) return;
  const bags = book(player.realm).bags.filter((bag) => isThere(player, bag));
  player.send(
    Tell.allRedBagInfo,
    bags.map((bag) => seenBy(player, bag)),
  );
}

function tellRealm(realm: Realm): void {
  for (const player of realm.game.players.online(realm.id)) tellBags(player);
}

/** The ticker over the list. */
export function tellBigRecords(player: Player): void {
  player.send(Tell.redBagNoticesUpdate, book(player.realm).big);
}

/** All that the list of bags shows. */
export function tellAll(player: Player): void {
  tellBags(player);
  tellBigRecords(player);
  player.send(Tell.redBagRecord, wins(player).lines);
  counts.tell(player);
}

// Putting up

type Cover = Pick<StoredBag, 'type'> & Partial<Pick<StoredBag, 'uid' | 'name' | 'sex' | 'head' | 'hfrm'>>;

function putUp(
  realm: Realm,
  cover: Cover & Pick<StoredBag, 'shares' | 'pot' | 'consume' | 'words'>,
): StoredBag {
  const own = book(realm);
  const time = realm.game.clock.second();
  const fresh = { id: ++own.lastId, time, left: cover.shares, firsts: [], takers: {}, rests: {} };
  const bag = { ...fresh, ...cover };
  own.bags.push(bag);
  return bag;
}

/** The amounts that players can put up, each with its shares and what others must hold to open it. */
const tiers = () =>
  parseNotation(setting(ConfigConst.RED_BAG_NUM), 'fields').map((fields) => fields.map(Number));

const coverOf = ({ uid, name, sex, head, hfrm }: Line) => ({
  type: RedBagType.PLAYER,
  uid,
  name,
  sex,
  head,
  hfrm,
});

/** Takes the gold for a bag, or says why the player can't put it up. */
function payFor(player: Player, points: number, words: string): TextKey | undefined {
  if (counts(player).apn >= vipPrivilege(player, SENDING)) return 'bags_sent_all';
  if (words && role(player).isforb) return 'chat_silenced';
  return pay(player, { tid: StaticData.TID_POINT_ID, count: points }) ? undefined : 'public015';
}

export function sendBag(player: Player, points: number, words: string): void {
  const tier = tiers().find(([amount]) => amount === points);
  if (!tier) throw new BadRequest(`no red bag holds ${points}`);
  const refusal = payFor(player, points, words);
  player.send(Tell.sendRedBagResult, { code: refusal ? 0 : 1 });
  if (refusal) {
    player.notice(refusal);
    return;
  }
  const [pot, shares, consume] = tier;
  putUp(player.realm, { ...coverOf(speaker(player)), pot, shares, consume, words });
  tellRealm(player.realm);
  counts.change(player, { apn: counts(player).apn + 1 });
}

// Opening

function take(realm: Realm, bag: StoredBag, { id, name, vip }: Taker): { state: number; count: number } {
  const isHouse = bag.type === RedBagType.SYSTEM;
  const usual = bag.pot / bag.left;
  const isDouble = isHouse && luck.chance(DOUBLED);
  const share = drawShare(bag, luck) * (isDouble ? 2 : 1);
  const count = vip < WHOLE_FROM ? Math.ceil(share / 2) : share;
  // What a guest of a lower grade can't keep waits for him, or for the others.
  if (!isHouse) bag.pot += share - count;
  else if (!isDouble && share > count) bag.rests[id] = share - count;
  bag.takers[id] = (bag.takers[id] ?? 0) + 1;
  if (bag.firsts.length < FIRSTS) bag.firsts.push({ name, count });
  if (realm.game.players.get(id)) record(realm, { name, count }, count >= BIG * usual, vip >= WHOLE_FROM);
  return { state: isDouble ? State.DOUBLE : isHouse ? State.WHOLE : State.SHARE, count };
}

/** What all hear of: the luck of players that there are, and of nobody else. */
function record(realm: Realm, win: Line, isBig: boolean, isWhole: boolean): void {
  const { big, whole } = book(realm);
  if (isBig) note(big, BagNotice.BIG, win);
  if (isWhole) note(whole, BagNotice.WHOLE, win);
}

/** Why nobody, or not this player, can open the bag. */
function refusalFor(player: Player, bag: StoredBag | undefined): number | undefined {
  if (!bag || !isThere(player, bag)) return State.OVER;
  const [ofHouse, ofGuest] = limits();
  const taken = bag.takers[player.id] ?? 0;
  if (bag.type === RedBagType.SYSTEM) {
    if (taken) return State.HAD;
    if (counts(player).redosrpn >= ofHouse) return State.NO_TRIES;
  } else {
    if (held(player, StaticData.TID_POINT_ID) < (bag.consume ?? 0)) return State.TOO_POOR;
    if (taken >= ofGuest) return State.NO_TRIES;
  }
  return bag.left ? undefined : State.EMPTY;
}

export function openBag(player: Player, id: number): void {
  const bag = book(player.realm).bags.find((one) => one.id === id);
  const vip = role(player).vipGrade;
  const rest = bag && isThere(player, bag) && vip >= WHOLE_FROM ? bag.rests[player.id] : 0;
  const refusal = rest ? undefined : refusalFor(player, bag);
  if (!bag || refusal) {
    player.send(Tell.openRedBag, { state: refusal ?? State.OVER });
    tellBags(player);
    return;
  }
  if (rest) delete bag.rests[player.id];
  const { state, count } = rest
    ? { state: State.WHOLE, count: rest }
    : take(player.realm, bag, { id: player.id, name: player.name, vip });
  give(player, { tid: StaticData.TID_POINT_ID, count });

  const { name, type } = bag;
  const isHouse = type === RedBagType.SYSTEM;
  // The screen of the result reads all of it as it opens.
  player.send(Tell.redbagVipNoticeUpdate, book(player.realm).whole);
  if (isHouse && !rest) counts.change(player, { redosrpn: counts(player).redosrpn + 1 });
  const notice = isHouse ? BagNotice.OWN_HOUSE : BagNotice.OWN;
  remember(player, notice, { name, count }, state === State.SHARE ? 'totalOrd' : 'totalSpec');
  player.send(Tell.openRedBag, { state, msg: count, vipGrade: WHOLE_FROM });
  if (bag.left) player.send(Tell.redbagInfo, seenBy(player, bag));
  // It was the last share.
  else tellRealm(player.realm);
}

/** The player's luck is written down, and what he has won in all. */
export function remember(
  player: Player,
  notice: number,
  win: Line & { count: number },
  total: 'totalOrd' | 'totalSpec' = 'totalOrd',
): void {
  const { lines } = wins(player);
  note(lines, notice, win);
  player.send(Tell.redBagRecord, lines);
  counts.change(player, { [total]: counts(player)[total] + win.count });
}

// What goes on by itself

/** Puts up what is due, lets made-up people open bags, and ends those whose time is over. */
export function tendBags(realm: Realm): void {
  const changes = [endOld(realm), putUpDue(realm), letOthersOpen(realm)];
  if (changes.includes(true)) tellRealm(realm);
}

function endOld(realm: Realm): boolean {
  const isOver = (bag: Pick<StoredBag, 'type' | 'time'>) => !isThere({ realm }, bag);
  if (!book.seen(realm).bags.some(isOver)) return false;
  const own = book(realm);
  for (const bag of own.bags) if (isOver(bag)) giveBack(realm, bag);
  own.bags = own.bags.filter((bag) => !isOver(bag));
  return true;
}

function putUpDue(realm: Realm): boolean {
  const { houseTime, guestTime } = book.seen(realm);
  const now = realm.game.clock.second();
  const [isHouseDue, isGuestDue] = [houseTime + HOUSE.every <= now, guestTime + GUEST.every <= now];
  if (isHouseDue) {
    book(realm).houseTime = now;
    const { shares, pot } = HOUSE;
    putUp(realm, { type: RedBagType.SYSTEM, shares, pot });
  }
  if (isGuestDue) {
    book(realm).guestTime = now;
    const people = company(realm);
    const { shares, pot, consume } = GUEST;
    const guest = speakerOf(people[luck.index(people.length)]);
    putUp(realm, { ...coverOf(guest), pot, shares, consume, words: WISHES[luck.index(WISHES.length)] });
  }
  return isHouseDue || isGuestDue;
}

function letOthersOpen(realm: Realm): boolean {
  const now = realm.game.clock.second();
  const [, ofGuest] = limits();
  let isNews = false;
  book.seen(realm).bags.forEach((bag, index) => {
    const each = bag.type === RedBagType.SYSTEM ? 1 : ofGuest;
    const chance = now - bag.time < CURIOUS_FOR ? CURIOUS[0] : CURIOUS[1];
    for (const one of company(realm)) {
      const mayOpen = one.id !== bag.uid && (bag.takers[one.id] ?? 0) < each && bag.left > 0;
      if (!mayOpen || !luck.chance(chance)) continue;
      take(realm, book(realm).bags[index], one);
      isNews = true;
    }
  });
  return isNews;
}

/** What nobody has taken goes back to the player who has put it up. */
function giveBack(realm: Realm, { uid, pot }: StoredBag): void {
  const owner = realm.game.players.get(Number(uid));
  if (!owner || !pot) return;
  const goods = { tid: StaticData.TID_POINT_ID, count: pot };
  sendMail(owner, { title: String(BagNotice.BACK), text: String(BagNotice.LEFT), params: [pot], goods });
}
