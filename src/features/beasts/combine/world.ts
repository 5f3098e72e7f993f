/*
 * Answers the requests to combine cards on the server. Both forms of the request end in `pairUp`,
 * which checks the cards and splits them into pairs, and then in `combine`, which takes the
 * payment, rolls the new cards and hands them out. Bad input throws before anything is paid. The
 * seed of the rolls is kept per player between requests.
 */
import { type Amount, amountsOf } from '#core/goods/enough';
import { type Rolls, seededRandom } from '#core/seededRandom';
import { Incoming, Outgoing } from '#core/tables/messages';
import { give, pay } from '#server/core/bag';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { BadRequest, text, whole } from '#server/values';
import { CombineOp } from './CardCombineMsgProxy.ts';
import { canCombine, cardsOfKind, groupOf, KINDS, kindOf, qualityOf } from './rules.ts';

const LACKING = 'public015';
/** How often a pair becomes a better card, in percent. */
const BETTER = 20;

/**
 * A seed of 0 means that nothing was rolled yet, and `combine` then starts from the player's id.
 */
const luck = slice('cardCombine', () => ({ seed: 0 }));

/** Another card than those of the pair, where there is one. */
function becomes(kind: number, pair: readonly number[], rolls: Rolls): number {
  // Cards of the top quality drop out here, so a pair never becomes one of them.
  const cards = cardsOfKind(kind).filter(canCombine);
  const group = groupOf(kind, pair[0]);
  const alike = cards.filter((tid) => groupOf(kind, tid) === group);
  const others = alike.filter((tid) => !pair.includes(tid));
  // The nearest higher quality that has a card: from 4, with 4, 6 and 7 at hand, it is 6. If there
  // is none, or the kind ignores quality, the minimum of nothing is Infinity, which matches no
  // card.
  const next = Math.min(
    ...cards.map(qualityOf).filter((quality) => KINDS[kind].byQuality && quality > group),
  );
  const better = rolls.chance(BETTER) ? cards.filter((tid) => groupOf(kind, tid) === next) : [];
  // The first pool with a card wins: a better one if the roll allowed it, then another of the
  // group, then the group with the pair itself.
  const pool = [better, others, alike].find(({ length }) => length > 0) ?? pair;
  return pool[rolls.index(pool.length)];
}

/** Takes pairs of one kind, all of them or none, and hands out what they become. */
function combine(player: Player, kind: number, pairs: readonly (readonly number[])[]): void {
  const cost = amountsOf(pairs.flat().map((tid) => ({ tid, count: 1 })));
  // One payment covers all pairs. If it fails, nothing has been rolled and the seed stays as it
  // was.
  if (!pay(player, cost)) {
    player.notice(LACKING);
    return;
  }
  const rolls = seededRandom(luck(player).seed || player.id);
  const goods: Amount[] = amountsOf(pairs.map((pair) => ({ tid: becomes(kind, pair, rolls), count: 1 })));
  // Kept for the next request, which would otherwise repeat the same rolls.
  luck(player).seed = rolls.seed;
  give(player, goods, { show: true });
  player.send(Incoming.CardCombineMsgProxy.combineGetItem, { goods });
}

/** The cards two by two, each with one that it can be combined with. */
function pairUp(kind: number, cards: readonly Amount[]): number[][] {
  const groups = new Map<number, number[]>();
  for (const { tid, count } of cards) {
    if (kindOf(tid) !== kind) throw new BadRequest(`${tid} is no card of kind ${kind}`);
    const group = groupOf(kind, tid);
    // Counts become single cards: three of A and one of B in a group give A, A, A, B, and so the
    // pairs A, A and A, B.
    groups.set(group, [...(groups.get(group) ?? []), ...new Array<number>(count).fill(tid)]);
  }
  return [...groups.values()].flatMap((group) => {
    if (group.length % 2) throw new BadRequest('One card has no partner');
    return Array.from({ length: group.length / 2 }, (_, index) => group.slice(2 * index, 2 * index + 2));
  });
}

/**
 * The highest count for one entry of a list, as `pairUp` makes an array element for each card.
 */
const MOST = 1000;

export default defineWorld({
  requests: {
    // With AUTO, `first` is the kind and `list` holds the cards. Otherwise `first` and `second`
    // are the two cards.
    [Outgoing.CardCombineMsgProxy.requestOneCombine]: (player, op, first, second, list) => {
      if (op === CombineOp.AUTO) {
        const kind = whole(first, 1, Object.keys(KINDS).length);
        const cards = amountsOf(text(list, 5000));
        if (!cards.length || cards.some(({ count }) => !Number.isInteger(count) || count > MOST))
          throw new BadRequest('No such cards');
        combine(player, kind, pairUp(kind, cards));
      } else {
        const pair = [whole(first), whole(second)];
        // The first card sets the kind, and `pairUp` refuses a second one of another kind.
        const kind = kindOf(pair[0]);
        if (!kind) throw new BadRequest(`${pair[0]} is no card to combine`);
        combine(player, kind, pairUp(kind, amountsOf(pair.map((tid) => ({ tid, count: 1 })))));
      }
    },
  },
});
