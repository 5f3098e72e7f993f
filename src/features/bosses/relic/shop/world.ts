/*
 * Runs the shop on the server: the sample levels become bags, and p2 in the player's state says
 * which level's bags may be taken. Each ware bought earns one point, and points open the great
 * reward. Once a level is cleared, a request pays for the next.
 */
import { Outgoing } from '#core/tables/messages';
import { activityBook, type BagOffer } from '#server/core/activityBook';
import { pay } from '#server/core/bag';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { STAR } from '../rules.ts';
import { relicShop, unlockPrice } from './activity.ts';
import { floors } from './sample.ts';

const levelOf = (player: Player): number => book.state(player).act.p2 ?? 1;

/** All wares of the levels up to this one. */
const waresUpTo = (level: number) => floors.slice(0, level).reduce((sum, { wares }) => sum + wares.length, 0);

/**
 * The client reads the level from the first condition and the price from the second. Points add up
 * over levels, so the reward of level 2 needs 12, six for each level.
 */
const bags: BagOffer[] = floors.flatMap(({ wares, big }, index) => {
  const level = index + 1;
  const allowed = (player: Player) => levelOf(player) === level;
  return [
    ...wares.map(([goods, price]) => ({
      goods,
      cost: { tid: STAR, count: price },
      allowed,
      conditions: [{ value: level }, { value: price }],
    })),
    { goods: big, need: waresUpTo(level), allowed, conditions: [{ value: level }] },
  ];
});

const book = activityBook(relicShop, {
  // It opens with the first relic, and a level that was paid for lasts until the next one.
  runs: { first: 2, days: 7, every: 7 },
  describe: 'southrelic19',
  p1: floors.length,
  own: (_player, { act }) => ({ p2: act.p2 ?? 1 }),
  bags,
  // Only wares have a cost, so taking a great reward earns no point.
  taken({ player, bag }) {
    if (bag.cost) book.earn(player, 1);
  },
});

/**
 * Taken bags are noted by their place in bags, so the order of that list matters.
 */
const isCleared = (player: Player, level: number): boolean =>
  bags.every((bag, place) => bag.conditions?.[0].value !== level || !!book.state(player).taken[place]);

export default defineWorld({
  activities: [book],
  requests: {
    /** The next level, or the first one once more. */
    [Outgoing.SouthRelicMsgProxy.southRelicShop]: (player, value) => {
      const level = levelOf(player);
      const next = level < floors.length ? level + 1 : 1;
      // Paying comes last, so a refused request costs nothing.
      if (whole(value) !== next || !isCleared(player, level)) player.notice('funny2');
      else if (!pay(player, { tid: STAR, count: unlockPrice(next) })) player.notice('public015');
      else
        book.change(player, (state) => {
          // Starting again empties what was taken, so every level can be bought once more.
          if (next === 1) Object.assign(state, { taken: {}, act: {} });
          else state.act.p2 = next;
        });
    },
  },
});
