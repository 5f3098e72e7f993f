/*
 * Answers the requests about children on the server: births, dinners and who stands by. A birth
 * runs from bear, which checks whether it is allowed, through a draw book, which is given the
 * prizes and the price, to welcome, which counts it and gives titles. The state is read with
 * children and written through changeChildren.
 */
import { Outgoing } from '#core/tables/messages';
import { give, goodsTemplate, pay } from '#server/core/bag';
import { type DrawBook, drawBook } from '#server/core/drawBook';
import { role } from '#server/core/records';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { mealOf, shareOf } from '../raising/growth.ts';
import { ChildOp } from '../raising/operations.ts';
import { CHILDREN_FROM } from '../raising/sample.ts';
import { changeChildren, children, kindOfCard, standBy } from '../raising/world.ts';
import { chances, paidBirths, priceOf, Way } from './bearing.ts';
import { bornGifts } from './gifts.ts';
import { SEED } from './sample.ts';

const CHAPTERS_A_BIRTH = 5;
/** Rarer ones than this in a hundred are news. */
const RARE = 5;

const blossoms = (way: Way): DrawBook =>
  drawBook({
    name: 'births',
    // With the sample weights, which add up to 100, only the last child at 2 percent counts as
    // great.
    prizes: () => chances().map(({ tid, odds }) => ({ goods: tid, weight: odds, great: odds < RARE })),
    price: () => priceOf(way),
    // The book tells the place of the prize, so chances has to keep the order in which the prizes
    // were listed.
    won: (player, [place]) => welcome(player, way, chances()[place].tid),
  });

const books = { [Way.GOODS]: blossoms(Way.GOODS), [Way.JADE]: blossoms(Way.JADE) };

function bear(player: Player, way: Way): void {
  const { isOpenFirst, vipBornTimes } = children(player);
  // At grade 4 the sample allows 3 paid births, so the fourth of a day is refused.
  const isOpen = isOpenFirst && vipBornTimes < paidBirths(role(player).vipGrade);
  if (way === Way.GOODS || isOpen) books[way].draw(player);
  else player.notice(isOpenFirst ? 'children_tomorrow' : 'children_first');
}

/** Counts a birth. Some of them bring a title. */
function welcome(player: Player, way: Way, born: number): void {
  const { totalTimes: before, vipBornTimes } = children(player);
  const totalTimes = before + 1;
  // Only jade counts towards the day's limit. A birth with seeds leaves vipBornTimes alone, but
  // opens the paid ones.
  changeChildren(player, {
    totalTimes,
    born,
    isOpenFirst: true,
    ...(way === Way.JADE && { vipBornTimes: vipBornTimes + 1 }),
  });
  // The total grows by one each time, so an exact match gives a title once: the second comes with
  // birth 10 and not again with 11.
  for (const { tid, value } of bornGifts()) if (value === totalTimes) give(player, tid, { show: true });
}

/** Turns letters into dinner. Those that come after the last bite are kept. */
function feed(player: Player, told: unknown): void {
  const { fed } = children(player);
  const letters = Array.isArray(told) ? told.map((tid) => whole(tid, 1)) : [];
  // A single tid that is no letter turns down the whole meal.
  const areLetters = letters.every((tid) => kindOfCard(tid));
  let total = fed;
  const eaten = letters.filter((tid) => {
    // Asked again before every letter, with the meals so far added in, so eating stops at the top
    // share.
    const isHungry = shareOf(total) < shareOf(Number.POSITIVE_INFINITY);
    if (isHungry) total += mealOf(goodsTemplate(tid)?.qua ?? 0);
    return isHungry;
  });
  const cost = eaten.map((tid) => ({ tid, count: 1 }));
  // Paying comes first: if it fails, the children are not fed. An empty meal also ends in the
  // notice.
  if (areLetters && eaten.length && pay(player, cost)) changeChildren(player, { fed: total });
  else player.notice('public015');
}

export default defineWorld({
  requests: {
    [Outgoing.ChildMsgProxy.sendChildOp](player, op, wayOrKind, cards) {
      if (op === ChildOp.BIRTH) bear(player, whole(wayOrKind, 1, 2) as Way);
      else if (op === ChildOp.FEED) feed(player, cards);
      else if (op === ChildOp.STAND_BY) standBy(player, whole(wayOrKind, 1));
    },
  },
  /** Whoever starts further on has woken many, and reads of it in the titles. */
  grown(player) {
    // With 5 chapters to a birth, 1 to 5 chapters past the start make one birth and 6 make two; at
    // the start or before it there are none.
    const totalTimes = Math.max(Math.ceil((role(player).chapter - CHILDREN_FROM) / CHAPTERS_A_BIRTH), 0);
    if (!totalTimes) return;
    changeChildren(player, { totalTimes });
    for (const { tid, value } of bornGifts()) if (value <= totalTimes) give(player, tid);
  },

  newDay(player) {
    if (children(player).vipBornTimes) changeChildren(player, { vipBornTimes: 0 });
  },
  drops: [{ goods: [SEED], from: CHILDREN_FROM, road: 3, boss: 100, count: 2 }],
});
