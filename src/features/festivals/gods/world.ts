/*
 * The server's side of both festivals. A seal pays out through an ordinary claim once all its gods
 * are raised. A house god instead goes through `cultivate`, which takes one gift per request,
 * remembers it as a bit, and hands over the reward on a last request without a gift. When
 * something is still owed, `owes` says what it is.
 */
import { hasBit, withBits } from '#core/hasBit';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { ActivityBook, activityBook } from '#server/core/activityBook';
import { pay } from '#server/core/bag';
import { raisedPart } from '#server/core/growthBook';
import { role } from '#server/core/records';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { callGod, sealOfGods } from './activities.ts';
import { missionsOf } from './CallGodManager.ts';
import { CALLED, groupText, SEALS } from './sample.ts';

/**
 * Both kinds of bag state this as their need, since `isComplete` and `giftsOf` decide here whether
 * a reward is due.
 */
const LATER = Number.MAX_SAFE_INTEGER;

const seals: ActivityBook[] = SEALS.map(({ key, banner, gods, goods }, place) =>
  activityBook(sealOfGods, {
    name: 'seals',
    runs: { days: 7, every: 21, first: 24 },
    place,
    sort: place,
    describe: key,
    detail: 'seals_rules',
    backbanner: banner,
    backicon: banner,
    bags: [{ goods, need: LATER, conditions: [{ value: gods.length, p8: groupText(gods) }] }],
    // A seal that is complete but not broken still owes its reward; one that is taken or
    // incomplete owes nothing.
    owes: (player) => (!isTaken(player, place) && isComplete(player, gods) ? goods : undefined),
    claim(claim, book) {
      const { player } = claim;
      if (isTaken(player, place)) player.notice('public127');
      else if (isComplete(player, gods)) book.take({ ...claim, count: 1 });
      else player.notice('funny2');
    },
  }),
);

/**
 * These two are constants defined after the books that use them, which works because the books
 * call them only from callbacks. Calling them while `seals` is being built would throw.
 */
const isTaken = (player: Player, place: number) => !!seals[place].state(player).taken[0];
const isComplete = (player: Player, gods: readonly number[]) =>
  gods.every((god) => raisedPart(player, MasterType.GOD_STEP, god));

/** `p2` of a god's state holds the gifts that he has had, as bits; `p3` is 1 once he has come. */
const gods: ActivityBook[] = CALLED.map(({ key, model, vip, gifts, goods }, place) =>
  activityBook(callGod, {
    name: 'house_gods',
    runs: { days: 6, every: 14, first: 11 },
    place,
    sort: place,
    p4: gifts,
    describe: key,
    detail: 'callgod_rules',
    backbanner: 'incense',
    backicon: model,
    ...(vip && { p5: String(vip) }),
    // The player is sent the bits, whether they are full, and whether the god is here; the same
    // three values go out after each gift.
    own: (_player, { act }) => giftsOf(act.p2, act.p3, gifts),
    bags: [{ goods, need: LATER, conditions: [{ value: 0, p1: place + 1 }] }],
    // Who has had all that he wanted comes without a call; who hasn't gives back what he has had.
    owes: (player) => {
      const { act } = gods[place].state(player);
      const { p1: bits, p2: isFull, p3: isHere } = giftsOf(act.p2, act.p3, gifts);
      if (isHere) return undefined;
      // With bits 5, the first and third gifts go back, each with its full count.
      const given = missionsOf({ p4: gifts }).filter((_, index) => hasBit(bits, index));
      return isFull ? goods : given.join('|');
    },
    // His reward isn't claimed like others: `cultivate` takes it when he is called.
    claim: ({ player }) => player.notice('406'),
  }),
);

/**
 * A player without state counts as having given nothing. Three gifts are full at bits 7.
 */
function giftsOf(bits = 0, here = 0, gifts = '') {
  const isFull = missionsOf({ p4: gifts }).every((_, index) => hasBit(bits, index));
  return { p1: bits, p2: Number(isFull), p3: here };
}

/** Gives a god a gift, or calls him once he has had them all. */
function cultivate(player: Player, bag: number, mission: number): void {
  const found = ActivityBook.of(gods, bag);
  const called = found && CALLED[gods.indexOf(found.book)];
  if (!found?.book.isShown(player) || !called || role(player).vipGrade < (called.vip ?? 0)) {
    player.notice('public035');
    return;
  }
  const { book } = found;
  const { p2: bits = 0, p3: here = 0 } = book.state(player).act;
  const missions = missionsOf({ p4: called.gifts });
  if (here || hasBit(bits, mission - 1)) player.notice('public127');
  else if (mission) {
    // The order matters: a mission that doesn't exist is turned away before `pay`, and the bit is
    // set only once the payment went through.
    if (!missions[mission - 1] || !pay(player, missions[mission - 1])) player.notice('public015');
    else book.change(player, ({ act }) => Object.assign(act, { p2: withBits(bits, [mission - 1]) }));
  } else if (giftsOf(bits, here, called.gifts).p2) {
    // `p3` marks him as here, after which `owes` returns nothing and further requests are refused.
    book.change(player, ({ act }) => Object.assign(act, { p3: 1 }));
    book.take({ player, bag: book.bags(player)[0], place: 0, count: 1 });
  } else player.notice('funny2');
  // Read again, since the state may just have changed. The answer also follows a refusal, which
  // brings the player's view back in line.
  const { act } = book.state(player);
  player.send(Incoming.CallGodMsgProxy.callGodItem, {
    id: book.id,
    ...giftsOf(act.p2, act.p3, called.gifts),
  });
}

export default defineWorld({
  activities: [...seals, ...gods],
  requests: {
    // Mission 0 is the call itself, and 1 to 32 are gifts, as many as the bits of one number can
    // hold.
    [Outgoing.CallGodMsgProxy.requestCultivate]: (player, bag, mission) =>
      cultivate(player, whole(bag), whole(mission, 0, 32)),
  },
});
