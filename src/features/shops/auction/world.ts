import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { seededRandom } from '#core/seededRandom';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { dayStart } from '#core/time/dayStart';
import { give, pay } from '#server/core/bag';
import { madeUpPlayers } from '#server/core/madeUpPlayers';
import { sendMail } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { templates } from '#server/core/templates';
import { leaveWord } from '#server/core/word';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { whole } from '#server/values';
import { isMember } from '../../family/state/world.ts';
import { jade, STEP } from './bidding.ts';
import { hoursOf, stateAt, windowsOf } from './hours.ts';
import { type Lot, WAR, Wanted } from './records.ts';
import { Letter, spoils } from './sample.ts';

const { AuctionMsgProxy: Ask } = Outgoing;
const { AuctionMsgProxy: Tell } = Incoming;

const LOTS = 6;
/** Bids begin at this share of what a lot is worth, and may reach so many times as much. */
const START = 0.5;
const MOST = 10;
/** How often the others look at the lots, in milliseconds, and how often, in percent, one of them bids. */
const LOOKS_EVERY = 5000;
const EAGER = 12;
const MOST_STEPS = 3;
/** Seconds at the end that are the players' own. */
const LAST_MINUTE = 60;
const COMPANY = 12;

/** A lot, and who has bid for it, the last one last. */
interface Offered extends Lot {
  startprice: number;
  itemMaxMoney: number;
  bids: { uid: number; price: number }[];
  /** What the others pay at most. */
  limit: number;
}

/** What all families of a realm share. */
const book = slice('warAuction', () => ({
  lastId: 0,
  /** The second at which the auction is over. */
  end: 0,
  lots: [] as Offered[],
}));

const times = (name: string) => hoursOf(parseNotation(templates.configtemp?.[name]?.value, 'rows'))[WAR];
const windows = windowsOf(times(ConfigConst.AUCTION_OPEN_TIME), times(ConfigConst.AUCTION_END_TIME));

/** Lets time do its work: lots come with an auction, and go to the highest bidders with its end. */
function live(realm: Realm): void {
  const now = realm.game.clock.second();
  const { end } = book.seen(realm);
  if (end && now >= end) settle(realm);
  if (book.seen(realm).end) return;
  const { number, left } = stateAt(windows, now - dayStart(now));
  if (!number) return;
  const own = book(realm);
  const rolls = seededRandom(realm.id + now);
  const goods = spoils.filter(
    ([tid]) => (TemplateManager.getGoodsTempsById(tid)?.needgrade ?? 0) <= highestIn(realm),
  );
  own.end = now + left;
  own.lots = Array.from({ length: LOTS }, () => {
    const [[itemid, itemcount, worth]] = goods.splice(rolls.index(goods.length), 1);
    return {
      onlyid: ++own.lastId,
      itemid,
      itemcount,
      bids: [],
      startprice: Math.round((worth * START) / STEP) * STEP,
      itemMaxMoney: worth * MOST,
      limit: worth * rolls.between(0.7, 1.6),
    };
  });
  tellAll(realm);
}

/** Nobody bids for what nobody can wear yet. */
const highestIn = (realm: Realm) =>
  realm.game.players.of(realm.id).reduce((most, one) => Math.max(most, role(one).grade), 0);

function settle(realm: Realm): void {
  const own = book(realm);
  for (const { itemid, itemcount, bids } of own.lots.splice(0)) {
    const winner = realm.game.players.get(bids.at(-1)?.uid ?? 0);
    const letter = { title: String(Letter.WON), text: String(Letter.WON_TEXT) };
    if (winner) sendMail(winner, { ...letter, goods: { tid: itemid, count: itemcount } });
  }
  own.end = 0;
  tellAll(realm);
}

// Bids

function bid(player: Player, price: number, id: number): void {
  const { realm } = player;
  live(realm);
  const lot = book(realm).lots.find(({ onlyid }) => onlyid === id);
  const last = lot?.bids.at(-1);
  const isHigher =
    !!lot && price <= lot.itemMaxMoney && (last ? price > last.price : price >= lot.startprice);
  const paid = last?.uid === player.id ? last.price : 0;
  if (!isMember(player)) player.notice('auction15');
  else if (!lot) player.notice('auction14');
  else if (!isHigher) player.notice('auction11');
  else if (!pay(player, jade(price - paid))) player.notice('public015');
  else {
    if (!paid) giveBack(realm, lot);
    lot.bids.push({ uid: player.id, price });
    tellAll(realm);
    return;
  }
  // Whoever came too late sees how the lots stand now.
  tell(player);
}

/** The one who led until now gets the jade back. */
function giveBack(realm: Realm, { bids }: Offered): void {
  const { uid = 0, price = 0 } = bids.at(-1) ?? {};
  const player = realm.game.players.get(uid);
  if (!player) return;
  give(player, jade(price));
  leaveWord(player, 'auction_outbid');
}

/** Made-up people bid, too, but leave the last minute to the players. */
function bidAlong(realm: Realm): void {
  const now = realm.game.clock.second();
  if (now > book.seen(realm).end - LAST_MINUTE) return;
  const own = book(realm);
  const rolls = seededRandom(realm.id * 31 + now);
  const people = madeUpPlayers(realm, COMPANY);
  const eager = own.lots.filter(({ bids, startprice, limit }) => {
    const price = bids.at(-1)?.price ?? startprice;
    return rolls.chance(EAGER) && price + STEP * MOST_STEPS <= limit;
  });
  for (const lot of eager) {
    const last = lot.bids.at(-1);
    const { id: uid } = people[rolls.index(people.length)];
    if (last?.uid === uid) continue;
    const price = last ? last.price + STEP * (1 + rolls.index(MOST_STEPS)) : lot.startprice;
    giveBack(realm, lot);
    lot.bids.push({ uid, price });
  }
  if (eager.length) tellAll(realm);
}

// What players hear

function lotFor({ id }: Player, { bids, limit, ...lot }: Offered): Lot {
  return {
    ...lot,
    mprice: bids.at(-1)?.price ?? 0,
    lprice: bids.findLast(({ uid }) => uid === id)?.price ?? 0,
    pcount: new Set(bids.map(({ uid }) => uid)).size,
    allocation: [],
  };
}

function tell(player: Player): void {
  const isIn = isMember(player);
  const lots = isIn ? book(player.realm).lots.map((lot) => lotFor(player, lot)) : [];
  player.send(Tell.auctionUpdateData, { [WAR]: lots, join: isIn ? 1 : 0 });
}

function tellStand(player: Player): void {
  live(player.realm);
  tell(player);
}

function tellAll(realm: Realm): void {
  for (const player of realm.game.players.online(realm.id)) if (isMember(player)) tell(player);
}

export default defineWorld({
  setup: (game) => {
    game.clock.every(LOOKS_EVERY, () => {
      const realms = new Set(
        game.players
          .online()
          .filter(isMember)
          .map(({ realm }) => realm),
      );
      for (const realm of realms) {
        live(realm);
        bidAlong(realm);
      }
    });
  },
  requests: {
    [Ask.sendAuctionRequst]: (player, op, price, _none, lot) => {
      if (op === 1) bid(player, whole(price, 1), whole(lot));
    },
    [Ask.sendAuctionData]: (player, what) => {
      if (what === Wanted.LOTS) tellStand(player);
    },
  },
  familied: tellStand,
  login: { counters: tellStand },
});
