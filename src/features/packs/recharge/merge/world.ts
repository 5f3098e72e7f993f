/*
 * Runs the merge days on the sample server: the sale of gifts for jade, the return of that jade
 * and the contest over bosses. A sale takes the price, notes it as a deposit, marks the gift as
 * taken and hands out its goods. With the new day the deposit goes back by mail. The taken bits
 * live in the activity's book, the deposits in a slice of their own.
 */
import { withBits } from '#core/hasBit';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { type ActivityBook, activityBook } from '#server/core/activityBook';
import { give, held, pay } from '#server/core/bag';
import { contest } from '#server/core/contest';
import { isBossDeed } from '#server/core/deed';
import { sendMail } from '#server/core/mailBook';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { TierState } from '../giftTiers.ts';
import {
  FREE_PURCHAS_PREVIEW,
  MERGE_RANK,
  mergeArea,
  mergeGifts,
  PLACES,
  PRIZE_PREVIEW,
} from './activities.ts';
import { jadeLetter, rankLetter } from './sample.ts';

const JADE = StaticData.TID_JADE_ID;

/** The jade that comes back with the next day. */
const deposits = slice('mergeDeposit', () => ({ jade: 0 }));

const book: ActivityBook = activityBook(mergeArea, {
  name: 'merge',
  runs: { days: 4, every: 28, first: 27 },
  describe: 'merge_title',
  bags: [],
});

const race = contest({
  name: 'merge',
  book,
  places: PLACES,
  letter: rankLetter,
  // Grows with the square of strength: a share of 0.5 at strength 2 gives 260 * 0.5 * 4 = 520.
  rivals: ({ strength }, share) => 260 * share * strength ** 2,
  prize: (place) => templates.previewtemp?.[PRIZE_PREVIEW + place],
});

function takeGift(player: Player, slot: unknown): void {
  const taken = book.state(player).act.p1 ?? 0;
  // Slots count from 1 and gifts from 0. A slot beyond the price list finds no gift and ends in
  // the first notice below.
  const gift = mergeGifts(held(player, JADE), taken, FREE_PURCHAS_PREVIEW)[whole(slot, 1, 32) - 1];
  if (!gift || !book.isRunning(player)) player.notice('public035');
  else if (gift.state === TierState.CLAIMED) player.notice('public127');
  else if (!pay(player, { tid: JADE, count: gift.value })) player.notice('moneyType6');
  else {
    // Reached only once pay() has succeeded, the last of the checks because it takes the jade; a
    // refused request therefore leaves deposit and bits as they were.
    deposits(player).jade += gift.value;
    book.change(player, ({ act }) => {
      // Adds this gift's bit to those already set, which is what makes the next request for it
      // come out as CLAIMED.
      act.p1 = withBits(taken, [gift.index]);
    });
    give(player, templates.previewtemp?.[gift.preview], { show: true });
  }
}

function begin(player: Player): void {
  race.settle(player);
  const own = deposits(player);
  if (own.jade) sendMail(player, { ...jadeLetter, goods: { tid: JADE, count: own.jade } });
  // Cleared once the mail has its count, so the same jade is not sent again on the following day.
  own.jade = 0;
}

export default defineWorld({
  activities: [book],
  requests: { [Outgoing.FunnyMsgProxy.sendMergeAreaFreeGift]: takeGift },
  login: { counters: race.settle },
  newDay: begin,
  rankings: { [MERGE_RANK]: race.ranking },
  deeds: (player, kind, count) => {
    // Bosses count towards the ranking only while the activity runs for this player.
    if (isBossDeed(kind) && book.isRunning(player)) race.earn(player, count);
  },
});
