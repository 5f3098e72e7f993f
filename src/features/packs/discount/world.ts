/*
 * Sets up two discount sales on the server, robes and wings. groups turns triples of offers into a
 * flat list of bags, adding a bundle after every three, and sale wraps that list into an activity
 * with the rules for the bundle. Both rely on the order of the list: places 3 and 7 are bundles,
 * and the three places before each are its singles.
 */
import { StaticData as Known } from '#core/tables/StaticData';
import { type ActivityBook, activityBook, type BagOffer } from '#server/core/activityBook';
import { role } from '#server/core/records';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { boltOf } from '../../character/fashion/sample/fashions.ts';
import { discountGift } from './activity.ts';

const { TID_JADE_ID, TID_GOODS_1, TID_STAR_1, ENCHANT_STONE, TID_FASHION_ID, IMM_45 } = Known;
const WEEK = 7;
const SINGLES = 3;
const GROUP = SINGLES + 1;
/** All at once costs less by so much. */
const SHARE = 0.7;

/** Two or three goods, a price, and from which VIP grade on. */
type Offer = readonly [price: number, goods: string, vip?: number];

const groups = (...offers: readonly (readonly [Offer, Offer, Offer])[]): BagOffer[] =>
  offers.flatMap((singles) => {
    // For 6, 18 and 30 the sum is 54, and 70 percent of it, 37.8, is rounded to 38.
    const price = Math.round(SHARE * singles.reduce((sum, [one]) => sum + one, 0));
    // The bundle asks for the highest grade among its singles, so grades 1, 2 and 3 make 3, and it
    // opens no offer early.
    const vip = Math.max(...singles.map(([, , grade = 0]) => grade));
    const all: Offer = [price, singles.map(([, goods]) => goods).join('|'), vip];
    return [...singles, all].map(([value, goods, p4 = 0], place) => ({
      price: value,
      goods,
      // p2 runs 0, 1, 2 and is 0 again for the bundle. The second offer thus asks for one bought
      // single and the third for two, while the bundle asks for none.
      allowed: (player: Player) => role(player).vipGrade >= p4,
      conditions: [{ value, p1: offers.length, p2: place % SINGLES, p4 }],
    }));
  });

/** Who buys all at once has bought each of them, and nobody pays for the whole after a part of it. */
function sale(
  place: number,
  name: 'robes' | 'wings',
  backbanner: string,
  first: number,
  bags: BagOffer[],
): ActivityBook {
  // True while none of the three places before the bundle is taken; for place 7 these are 6, 5 and
  // 4.
  const isFirst = (player: Player, at: number) =>
    [1, 2, 3].every((back) => !book.state(player).taken[at - back]);
  // The functions inside and above refer to book itself, which works because they run only after
  // it is assigned.
  const book: ActivityBook = activityBook(discountGift, {
    place,
    name: `discount_${name}`,
    describe: `discount_${name}`,
    backbanner,
    backicon: backbanner,
    runs: { days: 2, every: 2 * WEEK, first },
    bags: bags.map((bag, at) =>
      at % GROUP === SINGLES
        ? { ...bag, allowed: (player) => isFirst(player, at) && (bag.allowed?.(player) ?? true) }
        : bag,
    ),
    // Taking a bundle marks its three singles as taken too, so they count as bought and isFirst
    // fails from then on. Taking a single needs nothing more here.
    taken: ({ player, place: at }) => {
      if (at % GROUP !== SINGLES) return;
      book.change(player, ({ taken }) => {
        for (const back of [1, 2, 3]) taken[at - back] = 1;
      });
    },
  });
  return book;
}

/**
 * Both sales repeat every 14 days for 2 days, with first set to 5 and 11. The robes come in two
 * groups, the second with VIP grades; the wings have one.
 */
export default defineWorld({
  activities: [
    sale(
      1,
      'robes',
      'gift',
      5,
      groups(
        [
          [6, `${boltOf(2)}|${TID_JADE_ID},60`],
          [18, `${TID_FASHION_ID},20|${TID_JADE_ID},180`],
          [30, `${TID_STAR_1},2|${TID_JADE_ID},300`],
        ],
        [
          [12, `${boltOf(4)}|${TID_JADE_ID},120`, 1],
          [30, `${TID_FASHION_ID},40|${TID_JADE_ID},300`, 2],
          [68, `${TID_STAR_1},5|${TID_JADE_ID},680`, 3],
        ],
      ),
    ),
    sale(
      2,
      'wings',
      'crown',
      11,
      groups([
        [6, `${IMM_45},10|${TID_JADE_ID},60`],
        [18, `${ENCHANT_STONE},4|${TID_JADE_ID},180`],
        [30, `${TID_GOODS_1},30|${TID_JADE_ID},300`],
      ]),
    ),
  ],
});
