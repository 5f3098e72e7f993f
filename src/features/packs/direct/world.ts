/*
 * Runs the server's side of the direct offers, the cash packs and the envelopes beside them. A
 * deed of the player triggers the offer filed under it, while the cash packs run by their own
 * schedule. Envelopes are asked for by request, checked against what the player holds or has
 * taken, and remembered in a slice of their own. The keys in that slice, el_ with the bag's id and
 * ewc for the week card, are the ones the client reads.
 */
import { seededRandom } from '#core/seededRandom';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData as Known } from '#core/tables/StaticData';
import { ActivityBook, activityBook } from '#server/core/activityBook';
import { Deed } from '#server/core/deed';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { inYuan } from '../../sharing/envelopes/cash/rules.ts';
import { holdsTimeCard } from '../../shops/privilege/hall/world.ts';
import { directCash, directOffer, OPEN_PACK, WEEK_CARD } from './activities.ts';

const { TID_JADE_ID, TID_GOODS_1, TID_GOODS_2, ENCHANT_STONE, TID_STAR_1, IMM_43, IMM_47 } = Known;

/** The day's first deed of a kind brings an offer for so many seconds, with a button: nobody is asked to pay on his road. */
const LASTS = 3 * 3600;
const TRIGGERED = '10,1';

/**
 * Builds an activity with a single bag. The jade is 20 for each unit of the price, so the offer at
 * 12 brings 240, and the given goods follow after the bar.
 */
const offer = (
  place: number,
  name: 'victor' | 'smith' | 'friend',
  backbanner: string,
  price: number,
  goods: string,
) =>
  activityBook(directOffer, {
    place,
    name: `direct_${name}`,
    backbanner,
    backicon: backbanner,
    describe: `direct_${name}`,
    detail: `direct_${name}_desc`,
    p3: LASTS,
    lasts: LASTS,
    p4: TRIGGERED,
    runs: { days: 1, every: 1 },
    bags: [{ price, goods: `${TID_JADE_ID},${price * 20}|${goods}` }],
  });

/**
 * Keyed by the deed that triggers it, so a further offer needs only an entry here.
 */
const offers = {
  [Deed.CHAPTER_BOSS]: offer(1, 'victor', 'crown', 12, `500100003,1|${TID_GOODS_2},15`),
  [Deed.STRENGTHEN]: offer(2, 'smith', 'anvil', 18, `${ENCHANT_STONE},4|${TID_GOODS_1},12|${TID_STAR_1},1`),
  [Deed.BOSS]: offer(3, 'friend', 'gift', 6, `${IMM_43},4|${IMM_47},4`),
};

/** Paid for, and fetched. */
const TAKEN_TWICE = 2;

/**
 * The week card's line is refused to everyone here, yet it keeps its place in the list, where the
 * client knows it by the price WEEK_CARD.
 */
const cash = activityBook(directCash, {
  name: 'direct_cash',
  runs: { days: 7 },
  describe: 'direct_cash',
  bags: [
    { price: 6, goods: `${TID_JADE_ID},120|500100002,1`, kept: true },
    // It is sold as what it is.
    { price: WEEK_CARD, goods: `${TID_JADE_ID},40`, allowed: () => false },
    { price: OPEN_PACK, goods: `${TID_JADE_ID},560|500100003,1`, kept: true },
    { price: 68, goods: `${TID_JADE_ID},1360|500100004,2`, kept: true },
  ],
});

// The envelopes beside the packs

const ASK = { PAY_OUT: 2, PACK: 4, WEEK_CARD: 5 };
const LEAST = 10;
const MOST = 90;

/**
 * Holds a key for each opened envelope; a key that is absent means unopened.
 */
const envelopes = slice('packEnvelopes', () => ({ opened: {} as Record<string, 1> }));

function openEnvelope(player: Player, key: string, isThere: boolean): void {
  const { opened } = envelopes(player);
  // Nothing changes on refusal. The notice tells an envelope already opened from one that is not
  // there.
  if (!isThere || opened[key]) {
    player.notice(isThere ? 'CpActivity9' : 'funny2');
    return;
  }
  // The mark is what refuses a second request for the same key. The client is then sent this one
  // key and not the whole record.
  opened[key] = 1;
  player.send(Incoming.QQRedBagMsgProxy.redEnvelopesUp, { [key]: 1 });
  // The seed is made of the player's id and the day, so the key of the envelope has no part in the
  // sum.
  player.notice('cash_pretended', inYuan(LEAST + seededRandom(player.id + player.day).index(MOST)));
}

export default defineWorld({
  activities: [...Object.values(offers), cash],
  login: {
    // At login the whole record goes out, so the client starts with what was opened earlier.
    counters: (player) => player.send(Incoming.QQRedBagMsgProxy.redEnvelopesUp, envelopes(player).opened),
  },

  requests: {
    [Outgoing.PlayerMsgProxy.senRedEnvelopesSignin]: (player, op, kind, bag) => {
      if (op !== ASK.PAY_OUT) return;
      // After a week card the next line returns, since its kind is not PACK.
      if (kind === ASK.WEEK_CARD) openEnvelope(player, 'ewc', holdsTimeCard(player, 0));
      if (kind !== ASK.PACK) return;
      const found = ActivityBook.of([cash], whole(bag));
      // An unknown bag counts as taken 0 times and is refused like one not yet fetched. A pack
      // that is paid for but not fetched is refused too, as its count is not yet 2.
      const taken = found ? cash.state(player).taken[found.place] : 0;
      openEnvelope(player, `el_${whole(bag)}`, taken === TAKEN_TWICE);
    },
  },

  deeds: (player, kind) => {
    // Most deeds have no offer, so the lookup may give undefined and nothing happens.
    (offers as Record<number, ActivityBook | undefined>)[kind]?.trigger(player);
  },
  // Triggers all three offers without waiting for their deeds.
  grown: (player) => {
    for (const book of Object.values(offers)) book.trigger(player);
  },
});
