/*
 * Runs the kites on the server: what the wind holds for each player, what a draw costs and gives,
 * and what bosses drop. Raising pieces is left to the books, whose requests, attributes and login
 * step are passed on below. The pool lives in the player's `wind` slice; login fills it when
 * nothing is left, draws use it up, and a refresh replaces it. After each such change the client
 * is sent the whole pool.
 */
import { freeRolls } from '#core/seededRandom';
import { Incoming, Outgoing } from '#core/tables/messages';
import { give, pay } from '#server/core/bag';
import { role } from '#server/core/records';
import { firstDrops, risingDrops } from '#server/core/roadDrops';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { BadRequest, whole } from '#server/values';
import { partBooks } from '../partBooks.ts';
import type { DrawPool, DrawSlot } from './ControlSoulManager.ts';
import { DrawOp } from './ControlSoulMsgProxy.ts';
import { controlSoul } from './growth.ts';
import { GUST, KITES_FROM, kiteTrail, THREAD, windfalls } from './sample.ts';
import { drawPrice, REFRESH } from './wind.ts';

const { csPartUpgrade, csPartStar, csGroupUpgrade, csDraw } = Incoming.ControlSoulMsgProxy;

const books = partBooks(controlSoul, {
  name: 'kites',
  messages: [csPartUpgrade, csPartStar, csGroupUpgrade],
});

/** A kite takes all its pieces. The first boss leaves some to begin with; the others come so many chapters apart. */
const firstPieces = kiteTrail.slice(1, 4);
/**
 * Goes to firstDrops with the fifteen pieces that firstPieces doesn't hold. They are told apart by
 * identity, which works because slice keeps the very objects of kiteTrail.
 */
const APART = 5;

/** What hangs in the wind for a player. */
const wind = slice('wind', () => ({ pool: {} as DrawPool }));
const rolls = freeRolls();

/**
 * Must not exceed the six pieces of the first kite, which may be all that fill has to choose from.
 */
const PIECES = 4;
const LACKING = 'public015';
/** The client knows by it that what comes next is a new pool. */
const EMPTIED = 's21';

const left = ({ dropnum, havenum }: DrawSlot) => dropnum - havenum;
const drawsIn = (pool: DrawPool) => Object.values(pool).reduce((sum, slot) => sum + left(slot), 0);
/** Draws until the wind turns. */
export const drawsLeft = (player: Player): number => drawsIn(wind(player).pool);

/** Pieces of kites that the player may know already, and what else the wind has. */
function fill(player: Player): void {
  const { chapter } = role(player);
  // Before the first kite's chapter the player is treated as having reached it, so there are
  // always six pieces or more to pick from.
  const known = kiteTrail.filter(({ from }) => from <= Math.max(chapter, KITES_FROM));
  // Splicing takes the piece out of the list, so none hangs there twice.
  const pieces = Array.from({ length: PIECES }, () => known.splice(rolls.index(known.length), 1)[0]);
  const slots = [...pieces.map(({ tid }) => [tid, 1, 1] as const), ...windfalls];
  // Four pieces with one draw each and the windfalls with 37 make 41 draws. The pool is a new
  // object; whoever still holds the old one doesn't see it.
  wind(player).pool = Object.fromEntries(
    slots.map(([itemid, itemnum, dropnum], index) => [index, { itemid, itemnum, dropnum, havenum: 0 }]),
  );
}

/** Each draw is as likely as any other that is left. */
function take(pool: DrawPool): DrawSlot {
  // Walks along the slots until the rolled place is used up. With 2, 0 and 3 draws left, a place
  // of 3 goes to 1, 1 and -2 and so picks the third. A slot without draws can't be picked, as it
  // takes nothing off.
  let place = rolls.index(drawsIn(pool));
  const slot = Object.values(pool).find((one) => {
    place -= left(one);
    return place < 0;
  });
  if (!slot) throw new Error('the pool is empty');
  // Counted at once, so that the next of ten draws finds one less.
  slot.havenum++;
  return slot;
}

function draw(player: Player, count: 1 | 10): void {
  const { pool } = wind(player);
  // Checked before paying, so a pool too small for ten costs nothing. After four tens of the 41 a
  // single one is left.
  if (drawsIn(pool) < count) player.notice('cs_12');
  else if (!pay(player, drawPrice(count))) player.notice(LACKING);
  else {
    const taken = Array.from({ length: count }, () => take(pool));
    give(
      player,
      taken.map(({ itemid, itemnum }) => ({ tid: itemid, count: itemnum })),
    );
    // The alert has to leave before the new pool does. `pool` is still the emptied one here, while
    // tellPool reads the slice again.
    if (!drawsIn(pool)) {
      player.send(Incoming.CommonMsgProxy.serverAlert, [EMPTIED]);
      fill(player);
    }
    tellPool(player);
  }
}

function refresh(player: Player): void {
  if (!pay(player, REFRESH)) player.notice(LACKING);
  else {
    // Whatever was left in the old pool is lost.
    fill(player);
    tellPool(player);
  }
}

const tellPool = (player: Player) => player.send(csDraw, wind(player).pool);

export default defineWorld({
  requests: {
    ...books.requests,
    // Op and count come from the client: a draw of 5 is refused, while a refresh ignores its
    // count.
    [Outgoing.ControlSoulMsgProxy.getDraw](player, op, count) {
      if (op === DrawOp.REFRESH) refresh(player);
      else if (op === DrawOp.DRAW && (count === 1 || count === 10)) draw(player, count);
      else throw new BadRequest('no such draw');
    },
  },
  attributes: books.attributes,
  login: {
    // A new player's pool is empty and gets filled here; one with draws left stays as it was, even
    // if the player has since reached another kite's chapter.
    counters(player) {
      books.login?.counters?.(player);
      if (!drawsLeft(player)) fill(player);
      tellPool(player);
    },
  },
  starts: {
    /** `kites:20` gives so many of all pieces, and what feeds them. */
    kites(player, text) {
      const count = whole(Number(text), 1, 999);
      give(player, [
        ...kiteTrail.map(({ tid }) => ({ tid, count })),
        { tid: THREAD, count: 50 * count },
        { tid: GUST, count: 10 * count },
      ]);
    },
  },
  // Here index + 1 is the part number, so kiteTrail must keep its order. The chapter has to be
  // passed: at 90 these are parts 1 to 6, at 91 parts 1 to 12.
  grown(player) {
    const { chapter } = role(player);
    const found = kiteTrail.flatMap(({ from }, index) => (from < chapter ? index + 1 : []));
    if (found.length) books.grown(player, found);
  },
  drops: [
    ...firstPieces.map(({ tid }) => ({ goods: [tid], from: KITES_FROM, to: KITES_FROM, boss: 100 })),
    ...firstDrops(
      kiteTrail.filter((piece) => !firstPieces.includes(piece)),
      APART,
    ),
    { goods: [THREAD], from: KITES_FROM, boss: 100, count: 4 },
    { goods: [GUST], from: KITES_FROM, boss: 50 },
    ...risingDrops(kiteTrail, { boss: 10 }),
  ],
});
