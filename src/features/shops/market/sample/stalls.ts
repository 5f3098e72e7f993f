import { TemplateManager } from '#core/data/TemplateManager';
import { type Rolls, seededRandom } from '#core/seededRandom';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { VendueTemp } from '#core/tables/templates';
import {
  give,
  goodsTemplate,
  handOver,
  type Marks,
  marksOf,
  type Stack,
  stacksOf,
  traitsOf,
} from '#server/core/bag';
import { madeUpPlayers } from '#server/core/madeUpPlayers';
import { sendMail } from '#server/core/mailBook';
import { rebirth, role } from '#server/core/records';
import { templates } from '#server/core/templates';
import { leaveWord } from '#server/core/word';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import type { Sale, Sellable } from '../../auction/records.ts';
import { nextBid, stepOf, Trade } from '../trade.ts';
import { Letter } from './wares.ts';

// The market of a realm at the sample server, and the people who keep it alive.

const { AuctionMsgProxy: Tell } = Incoming;

/** What the client is told of a sale that has changed. */
export const News = { BID: 3, SOLD: 4 } as const;

const HOUR = 3600;
/** So much is always for sale by made-up people. */
const STALLS = 40;
const COMPANY = 24;
/** Of so many goods somebody sells the cheapest. */
const PICKS = 3;
/** How often, in percent, at a look somebody bids, and buys at once what is cheap enough. */
const BIDS = 5;
const BUYS = 2;
/** Seconds at the end that are the players' own. */
const LAST_MINUTE = 60;
/** A list of goods comes in messages of so many. */
const CHUNK = 50;

/** How far the bids for some goods have come. */
export const bidNews = ({ id, curruser, currprice }: Sale) => ({ op: News.BID, id, curruser, currprice });

/** What is sold, with its history. */
export interface Offer extends Sale {
  vid: number;
  marks: Marks;
}

/** What all players of a realm share. */
const book = slice('market', () => ({ lastId: 0, sales: [] as Offer[] }));

export const salesOf = (realm: Realm): Offer[] => book(realm).sales;
export const jade = (count: number) => ({ tid: StaticData.TID_JADE_ID, count });

const rows = Object.values(templates.venduetemp ?? {});
const rowsByGoods = new Map(rows.map((row) => [row.templateId, row]));

export const rowOf = ({ tid }: Pick<Stack, 'tid'>): VendueTemp | undefined => rowsByGoods.get(tid);

/** What others see of a single piece: its random attributes, and for how much power they are good. */
const shown = ({ p8, p5, p4 }: Marks) => ({ rid: p8 ?? p5, cap: Number(p4) || undefined });

export function putUp(
  realm: Realm,
  sale: Pick<Offer, 'tid' | 'selleruid' | 'marks'>,
  row: VendueTemp,
): Offer {
  const own = book(realm);
  const offer: Offer = {
    ...sale,
    ...shown(sale.marks),
    id: ++own.lastId,
    vid: row.tid,
    count: 1,
    startprice: row.minPrice,
    currprice: row.minPrice,
    price: row.onePrice,
    endtime: realm.game.clock.second() + row.time * HOUR,
  };
  own.sales.push(offer);
  return offer;
}

// What becomes of goods

const playerBy = (realm: Realm, uid: Sale['curruser']) => realm.game.players.get(Number(uid ?? 0));

export function remove(realm: Realm, sale: Offer): void {
  const sales = salesOf(realm);
  sales.splice(sales.indexOf(sale), 1);
}

/** A higher bid takes the place of the last one, whose jade goes back. */
export function placeBid(realm: Realm, sale: Offer, uid: number, price: number): void {
  giveBack(realm, sale, uid);
  Object.assign(sale, { curruser: uid, currprice: price });
  tellSeller(realm, sale);
  tellLookers(realm, bidNews(sale), uid);
}

/** Whoever led until now reads of it, unless he is the one who pays. */
function giveBack(realm: Realm, { id, curruser, currprice }: Offer, payer: number): void {
  const player = playerBy(realm, curruser);
  if (!player || player.id === payer) return;
  give(player, jade(currprice));
  leaveWord(player, 'trade_outbid');
  player.send(Tell.vendueCode2, { op: News.BID, id });
}

/** The goods change hands for a price that is paid already. */
function sellTo(realm: Realm, sale: Offer, uid: Sale['curruser'], price: number): void {
  const { tid, marks, selleruid } = sale;
  remove(realm, sale);
  const buyer = playerBy(realm, uid);
  const seller = playerBy(realm, selleruid);
  if (buyer) handOver(buyer, tid, marks);
  if (seller) write(seller, Letter.SOLD, price);
  tellSeller(realm, sale);
  tellLookers(realm, { op: News.SOLD, id: sale.id }, uid);
}

export function buyAtOnce(realm: Realm, sale: Offer, uid: number): void {
  giveBack(realm, sale, uid);
  sellTo(realm, sale, uid, sale.price);
}

function write(player: Player, letter: number, price = 0): void {
  const goods = price ? jade(price) : undefined;
  sendMail(player, { title: String(letter), text: String(letter + 1), goods });
}

/** Time is up: the highest bid wins, and what nobody wanted goes home. */
function settle(realm: Realm, sale: Offer): void {
  const { curruser, selleruid, currprice, tid, marks } = sale;
  if (curruser) {
    sellTo(realm, sale, curruser, currprice);
    const buyer = playerBy(realm, curruser);
    if (!buyer) return;
    write(buyer, Letter.BOUGHT);
    buyer.send(Tell.vendueCode2, { op: News.SOLD, id: sale.id });
    return;
  }
  remove(realm, sale);
  const seller = playerBy(realm, selleruid);
  if (!seller) return;
  handOver(seller, tid, marks);
  write(seller, Letter.BACK);
  tellSales(seller);
}

// What players hear

/** What a player sells, and what he could sell. */
export function tellSales(player: Player): void {
  const own = salesOf(player.realm).filter(({ selleruid }) => selleruid === player.id);
  player.send(Tell.vendueSaleUpdate, { saledict: dictOf(own) });
  const goods = sellable(player);
  const last = Math.max(Math.ceil(goods.length / CHUNK) - 1, 0);
  for (let part = 0; part <= last; part++) {
    const some = goods.slice(part * CHUNK, (part + 1) * CHUNK);
    player.send(Tell.vendueBagUpdate, {
      ...(part === 0 && { start: 1 }),
      yj: listOf(some, Trade.FAIRY_ITEMS),
      jpe: listOf(some, Trade.GEAR),
      ...(part === last && { end: 1 }),
    });
  }
}

function tellSeller(realm: Realm, { selleruid }: Offer): void {
  const seller = playerBy(realm, selleruid);
  if (seller) tellSales(seller);
}

/** The goods that a player has seen on his page of the market. */
const seen = new WeakMap<Player, ReadonlySet<number>>();

/** A page of the market, which from now on follows what others do there. */
export function pageFor(player: Player, sales: readonly Offer[]): Record<number, Sale> {
  seen.set(player, new Set(sales.map(({ id }) => id)));
  return dictOf(sales);
}

/** Whoever still looks at the goods asks for his page again. Who has bid or bought is answered anyway. */
function tellLookers(
  { game, id: realm }: Realm,
  news: { op: number; id: number },
  by: Sale['curruser'],
): void {
  for (const one of game.players.online(realm)) {
    if (one.id === by || !seen.get(one)?.has(news.id)) continue;
    seen.delete(one);
    one.send(Tell.vendueCode2, news);
  }
}

export const dictOf = (sales: readonly Offer[]): Record<number, Sale> =>
  Object.fromEntries(sales.map(({ marks, vid, ...sale }) => [sale.id, sale]));

/** Locked pieces stay with their owner. */
export const isSellable = (stack: Stack): boolean => !!rowOf(stack) && !stack.p2;

const worth = ({ tid }: Stack) =>
  (goodsTemplate(tid)?.qua ?? 0) * 1e6 + (Number(goodsTemplate(tid)?.p2) || 0);

function sellable(player: Player): Stack[] {
  return stacksOf(player, 1)
    .filter(isSellable)
    .sort((a, b) => worth(b) - worth(a));
}

const listOf = (stacks: readonly Stack[], type: number): Sellable[] =>
  stacks.flatMap((stack) => {
    const row = rowOf(stack);
    const { id, tid } = stack;
    return row?.type === type ? [{ id, tid, vid: row.tid, ...shown(marksOf(stack)) }] : [];
  });

// Made-up players who trade

/** Lets time do its work. */
export function live(realm: Realm): void {
  if (isQuiet(realm)) return;
  const now = realm.game.clock.second();
  for (const sale of salesOf(realm).filter(({ endtime }) => endtime < now)) settle(realm, sale);
  const rolls = seededRandom(realm.id * 17 + now);
  for (const sale of [...salesOf(realm)]) tradeAlong(realm, sale, rolls);
  refill(realm, rolls);
}

/** No time is up, no player trades, and the stalls are full: so it is mostly. */
function isQuiet(realm: Realm): boolean {
  const { sales } = book.seen(realm);
  const now = realm.game.clock.second();
  const isAmongThem = ({ endtime, selleruid, curruser }: Pick<Offer, 'endtime' | 'selleruid' | 'curruser'>) =>
    endtime >= now && !playerBy(realm, selleruid) && !playerBy(realm, curruser);
  return sales.length >= STALLS && sales.every(isAmongThem);
}

/** They buy from players, and bid against them. */
function tradeAlong(realm: Realm, sale: Offer, rolls: Rolls): void {
  const { id, vid, selleruid, curruser, price, endtime, startprice } = sale;
  const concerns = playerBy(realm, selleruid) || playerBy(realm, curruser);
  const isLate = realm.game.clock.second() > endtime - LAST_MINUTE;
  const row = TemplateManager.vendueTempCate.getVendueTempByTId(vid);
  if (!concerns || isLate || !row) return;
  const people = madeUpPlayers(realm, COMPANY);
  const { id: uid } = people[rolls.index(people.length)];
  // At most what they ask themselves: else whoever buys from them could sell it back for more.
  const limit = row.onePrice * Math.min(1, seededRandom(id).between(0.6, 1.3));
  const bid = nextBid(sale) + stepOf(startprice) * rolls.index(3);
  if (price <= limit && rolls.chance(BUYS)) buyAtOnce(realm, sale, uid);
  else if (bid < Math.min(limit, price) && uid !== curruser && rolls.chance(BIDS))
    placeBid(realm, sale, uid, bid);
}

/** What they sell is mostly good for somebody who is there. */
function refill(realm: Realm, rolls: Rolls): void {
  const players = realm.game.players.online(realm.id);
  const sales = salesOf(realm);
  const people = madeUpPlayers(realm, COMPANY);
  const lacks = STALLS - sales.filter(({ selleruid }) => !playerBy(realm, selleruid)).length;
  const wanted = new Map<Player, VendueTemp[]>();
  for (let i = 0; players.length && i < lacks; i++) {
    const player = players[rolls.index(players.length)];
    const wearable = wanted.get(player) ?? rows.filter((row) => fits(player, row));
    wanted.set(player, wearable);
    if (!wearable.length) return;
    // The best is seldom sold.
    const [row] = Array.from({ length: PICKS }, () => wearable[rolls.index(wearable.length)]).sort(
      (a, b) => a.minPrice - b.minPrice,
    );
    const { id: selleruid } = people[rolls.index(people.length)];
    const marks = traitsOf(player, row.templateId) ?? {};
    const sale = putUp(realm, { tid: row.templateId, selleruid, marks }, row);
    sale.endtime -= rolls.index(row.time * HOUR - HOUR);
  }
}

/** Gear of the last few levels that he has reached, and fairy items as they are found there. */
function fits(player: Player, { templateId, type, vendueType }: VendueTemp): boolean {
  const { grade, chapter } = role(player);
  const { needgrade = 0, step = 0 } = goodsTemplate(templateId) ?? {};
  if (type === Trade.FAIRY_ITEMS) return vendueType <= 1 + chapter / 60;
  const turn = rebirth(player)[1];
  return step ? step <= turn && step > turn - 6 : needgrade <= grade && needgrade > grade - 45;
}
