/*
 * Runs the suit on the server: it sells the pieces, raises the stars and adds up what they give.
 * Only the stars are stored here, while ownership is read from the weapon, fashion and wing
 * records. A purchase is priced by suitCart, paid, handed over piece by piece and then told to the
 * player and to a partner in session. What the couple shares is worked out anew from both sides
 * whenever it is told or added to the attributes.
 */
import { ShopType } from '#core/shop/rules';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give, pay } from '#server/core/bag';
import { type GrowthBook, growthBook, raisePart } from '#server/core/growthBook';
import type { MadeUpPlayer } from '#server/core/madeUpPlayers';
import { tellAttributes, fashions as wardrobe } from '#server/core/records';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { fashions } from '../../character/fashion/fashions.ts';
import { weapons, wings } from '../../companions/core/companions.ts';
import { lineOf } from '../../companions/core/sample/lineBooks.ts';
import { marriage, marriedDays, ofPartner, partnerOf } from '../core/sample/couples.ts';
import { SUIT, type Suit, starsGive, suitStars } from './growth.ts';
import { ARTIFACT, FASHION, suitGoods, WINGS } from './pieces.ts';
import { suitCart } from './suitCart.ts';

const { CpMsgProxy: Tell } = Incoming;
const { CpMsgProxy: Ask } = Outgoing;

/**
 * The number of pieces; it must agree with the lists in isOwned, PIECES and suitGoods.
 */
const ALL = 3;
/** Days after which the strongest made-up partner has the next piece, and then the next star. */
const [A_PIECE, A_STAR] = [1, 5];
/**
 * The same limit as the suit's maxgrade in sample.ts, applied here to made-up partners.
 */
const MOST_STARS = 10;

const suits = slice('coupleSuit', () => ({ stars: 0 }));

/**
 * In the order of suitGoods, since callers match the two by position. A record without a grade
 * counts as not owned.
 */
const isOwned = (player: Player): boolean[] =>
  [
    lineOf(player, MasterType.WEAPON).sgradeDict[ARTIFACT.skin],
    wardrobe(player)[FASHION],
    lineOf(player, MasterType.WINGS).sgradeDict[WINGS.skin],
  ].map((grade) => (grade ?? 0) > 0);

const stateOf = (player: Player): Suit => ({
  grade: suits(player).stars,
  allBuy: isOwned(player).every(Boolean),
});

/** The pieces and the stars of a partner. */
interface Other {
  pieces: number;
  stars: number;
}

const suitOf = (role: Player): Other => ({
  pieces: isOwned(role).filter(Boolean).length,
  stars: suits(role).stars,
});

/**
 * With strength 0.5 after 12 days, 0.5 * 12 = 6 gives min(3, 6) = 3 pieces and floor(6 / 5) = 1
 * star. While a piece is missing there are no stars.
 */
const suitAfter = ({ strength }: MadeUpPlayer, days: number): Other => {
  const pieces = Math.min(ALL, Math.floor((strength * days) / A_PIECE));
  const stars = pieces < ALL ? 0 : Math.floor((strength * days) / A_STAR);
  return { pieces, stars: Math.min(MOST_STARS, stars) };
};

/** What the two have reached together counts once both suits are complete. */
function ofTwo(player: Player): { cb: number; cs: number } {
  const { pieces, stars } = ofPartner(player, suitOf, suitAfter) ?? { pieces: 0, stars: 0 };
  const { grade, allBuy } = stateOf(player);
  // The lower of the two star counts is shared: 4 of one's own and 2 of the partner's give 2. The
  // partner's pieces are reported even while one's own suit is incomplete.
  return { cb: pieces, cs: allBuy && pieces >= ALL ? Math.min(grade, stars) : 0 };
}

function tell(player: Player): void {
  player.send(Tell.updateCpsuit, { grade: suits(player).stars, ...ofTwo(player) });
}

/** The partner sees it, and may have something of it. */
function changed(player: Player): void {
  tell(player);
  const { role } = partnerOf(player) ?? {};
  // A partner without a role or a session gets no message.
  if (!role?.session) return;
  tell(role);
  tellAttributes(role);
}

const stars: GrowthBook<Suit> = growthBook(suitStars, {
  state: stateOf,
  // The stars are stored before anybody is told, because the messages read them back from the
  // slice.
  write: (player, { [SUIT]: grade }) => {
    suits(player).stars = grade;
    changed(player);
  },
});

/** In the order of the pieces. */
const PIECES = [
  [weapons.raise, ARTIFACT.skin],
  [fashions.raise, FASHION],
  [wings.raise, WINGS.skin],
] as const;

/** A piece is put to use at once. */
function hand(player: Player, index: number): void {
  give(player, { tid: suitGoods()[index], count: 1 }, { used: true });
  const [growth, skin] = PIECES[index];
  raisePart(player, growth, skin);
}

function buy(player: Player, asked: unknown): void {
  const owned = isOwned(player);
  const parts = Array.isArray(asked) ? asked.map((part) => whole(part, 1, ALL)) : [];
  // Turning the request into one flag for each piece drops duplicates: [1, 1, 3] becomes true,
  // false, true. Pieces already owned are left out by suitCart.
  const cart = suitCart(
    owned,
    owned.map((_, index) => parts.includes(index + 1)),
  );
  // The first piece needs a partner, but whoever owns one may go on without. Payment is tried
  // last, once the cart is known to hold something, so a refused purchase takes no gold.
  if (!marriage(player).partner && !owned.some(Boolean)) player.notice('CP55');
  else if (!cart.parts.length || !pay(player, { tid: StaticData.TID_POINT_ID, count: cart.total }))
    player.notice('public015');
  else {
    // Parts count from 1, while hand takes positions from 0. The news goes out once, after the
    // last piece.
    for (const part of cart.parts) hand(player, part - 1);
    changed(player);
  }
}

export default defineWorld({
  requests: { ...stars.requests, [Ask.buyCpsuit]: buy },
  // More of their like is for those who have the pieces.
  shopHours: {
    // Goods that are no piece have the index -1, which finds nothing and falls back to true, so
    // other offers of this type stay open.
    [ShopType.NONE]: (player, { itemid }) => isOwned(player)[suitGoods().indexOf(itemid)] ?? true,
  },
  screenData: { couples_suit_msg: tell },
  attributes: (player) => {
    const { cap, ...own } = stars.attributes(player);
    // Without shared stars starsGive has no row, and nothing is added. Otherwise p1 goes into cap,
    // and the remaining numbers are added by name, except tid, which is an id and no attribute.
    const { p1 = 0, ...shared } = starsGive(ofTwo(player).cs) ?? {};
    const sum: Record<string, number> = { ...own, cap: cap + Number(p1) };
    for (const [name, value] of Object.entries(shared))
      if (typeof value === 'number' && name !== 'tid') sum[name] = (sum[name] ?? 0) + value;
    return sum;
  },
  login: { counters: tell },
  coupled: (player) => {
    // Whoever has been married for a while has the suit, too.
    if (marriage(player).partner && marriedDays(player) >= 2 * A_STAR) {
      // The ownership is read once before the loop, so pieces handed over meanwhile don't affect
      // it.
      for (const [index, owned] of isOwned(player).entries()) if (!owned) hand(player, index);
      stars.grown(player);
    }
    // Told after the pieces are handed over, so that the client hears of the complete suit.
    tell(player);
    tellAttributes(player);
  },
});
