/*
 * Keeps on the server what each player has eaten and the epicure rank reached, and answers the
 * requests for both. Two growth books work by the same rules as the client, foods and epicure, and
 * write into two mirrored states. Eating renews the points in fe, on which the epicure gate
 * depends, and either kind of progress renews the common power in cap.
 */
import { partsOf } from '#core/growth/attributes';
import { Incoming, Outgoing } from '#core/tables/messages';
import { give } from '#server/core/bag';
import { type GrowthBook, growthBook } from '#server/core/growthBook';
import { eagerShare } from '#server/core/journey';
import { risingDrops } from '#server/core/roadDrops';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { type Eaten, EPICURE, type Epicure, epicure, epicureReward, foods } from './food.ts';
import { larder, pointsOf } from './sample.ts';

const { FoodMsgProxy: Tell } = Incoming;
const { FoodMsgProxy: Ask } = Outgoing;
/**
 * Sent alone, this number asks for everything at once.
 */
const EAT_ALL = 4;
const MOST_AT_ONCE = 100;

const eaten = mirror('food', Tell.eatFoodUpdate, (): Eaten => ({ fe: 0 }));
const ranks = mirror('epicure', Tell.epicureUpdate, (): Epicure => ({ [EPICURE]: 0, cap: 0 }));

const book: GrowthBook<Eaten> = growthBook(foods, {
  state: eaten,
  write: (player, counts) => {
    // The new counts must be in the state before the sum is taken, since counts need not name
    // every food. The points are always summed afresh, so they can't drift from the counts.
    Object.assign(eaten(player), counts);
    const fe = partsOf(foods).reduce((sum, food) => sum + (eaten(player)[food] ?? 0) * pointsOf(food), 0);
    eaten.change(player, { ...counts, fe });
    tellPower(player);
  },
});

const rankBook: GrowthBook<Epicure> = growthBook(epicure, {
  state: ranks,
  write: (player, { [EPICURE]: level }) => {
    // Rewards are listed by the level that is left, so reaching level 1 reads entry 0. A missing
    // entry gives 0 and nothing is handed out.
    const reward = epicureReward(level - 1);
    ranks.change(player, { [EPICURE]: level });
    tellPower(player);
    if (reward) give(player, { tid: reward, count: 1 }, { show: true });
  },
});

function tellPower(player: Player): void {
  // The power of food and rank together travels with the epicure state, so eating changes that
  // state too.
  ranks.change(player, { cap: book.power(player) + rankBook.power(player) });
}

export default defineWorld({
  requests: {
    ...book.requests,
    ...rankBook.requests,
    // Must stand after the spread books, because the later key wins; it replaces the book's own
    // handler and calls it for ordinary requests.
    [Ask.sendEatFoodRequest]: (player, ...values) => {
      // The length matters: a request for food 4 also begins with 4 but carries further values.
      if (values.length === 1 && values[0] === EAT_ALL)
        book.raiseAll(player, partsOf(foods), { each: MOST_AT_ONCE, past: true });
      else book.requests[Ask.sendEatFoodRequest](player, ...values);
    },
  },
  attributes: (player) => {
    const sum = book.attributes(player);
    // Names that both books give are added up, and those of the ranks alone start from 0.
    for (const [name, value] of Object.entries(rankBook.attributes(player)))
      sum[name] = (sum[name] ?? 0) + value;
    return sum;
  },
  login: {
    counters: (player) => {
      eaten.tell(player);
      ranks.tell(player);
    },
  },
  grown: (player) => {
    // Foods go first, as the epicure gate looks at the points they leave.
    book.grown(player, partsOf(foods), eagerShare(player));
    rankBook.grown(player);
  },
  drops: risingDrops(larder, { road: 2.5, boss: 60, count: 2 }),
});
