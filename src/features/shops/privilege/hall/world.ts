/*
 * Runs the server's side of two privileges: three time cards, counted in days of the server, and
 * the peak privilege, counted in seconds and raised by points. A paid time card moves its day in
 * `held` forward, and a request gives its reward once until `newDay` clears the bits. For the peak
 * privilege, `act.p1` in `book` is the second at which it ends and `act.p2` says whether the goods
 * of the day wait. Purchases and daily claims both go through `earn`, which may raise the grade in
 * `peak` and with it coins and attributes.
 */
import { parseNotation } from '#core/data/notation';
import { amountsOf } from '#core/goods/enough';
import { hasBit, withBits } from '#core/hasBit';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { DAY_SECONDS } from '#core/time/dayStart';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { activityBook } from '#server/core/activityBook';
import { give, payBack } from '#server/core/bag';
import { tellAttributes } from '#server/core/records';
import { templates } from '#server/core/templates';
import { defineWorld, mirror, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { PeakBag, peakPrivilege } from './activity.ts';
import { PeakPerk, peakGrade, peakPerks } from './peak.ts';
import { TIME_CARDS, timeCards } from './timeCards.ts';

const TAKEN = 'public127';
const CLOSED = '406';

/** The days of the server up to which the cards last, and the bits of those whose jade of today is taken. */
const held = slice('timeCards', () => ({ ends: [0, 0, 0], taken: 0 }));
/**
 * Added in place of a number of days for the card whose `lasts` is 0, so that `daysOf` needs no
 * case of its own for it.
 */
const LASTING = 1_000_000;

const daysOf = (player: Player, place: number) => Math.max(0, held(player).ends[place] - player.day);

/** The week, the month or the lasting card. */
export const holdsTimeCard = (player: Player, place: number): boolean => daysOf(player, place) > 0;

/**
 * Must follow whatever changes `ends` or `taken`, since `held` is a plain slice and the client
 * hears of it through this message.
 */
function tellCards(player: Player): void {
  const { taken } = held(player);
  const rechargeCardInfo = Object.fromEntries(
    TIME_CARDS.flatMap((card, place) => [
      // A card that never ends counts no days down.
      [card.days, card.lasts ? daysOf(player, place) : Math.min(daysOf(player, place), 1)],
      [card.taken, hasBit(taken, place)],
    ]),
  );
  const supremeCardVO = { isWeek: daysOf(player, 0) > 0 };
  player.send(Incoming.PlayerMsgProxy.exorcismUpdate, {
    rechargeCardInfo: { ...rechargeCardInfo, supremeCardVO },
  });
}

/**
 * Read once as the module loads. A price is found by the place of its card in `TIME_CARDS`, so
 * both must keep the same order.
 */
const prices = parseNotation(templates.configtemp?.[ConfigConst.TIME_CARD]?.value, 'numbers');

const PEAK_PRICE = 68;
const PEAK_DAYS = 30;
const { TID_JADE_ID, EUQIP_EVO, ENCHANT_STONE } = StaticData;
const PEAK_GOODS = `${TID_JADE_ID},680|${EUQIP_EVO},5`;
const PEAK_DAILY = `${TID_JADE_ID},50|${ENCHANT_STONE},2`;
/** Points of a purchase, and of a day on which the goods are taken. */
const [PURCHASE, DAY] = [100, 10];
/** So long that nobody sees the end of the sale. */
const YEARS = 3650;

/**
 * Nothing here takes grade or points back when the time runs out. `perksOf` merely stops counting
 * them, and a later purchase goes on from there.
 */
const peak = mirror('peakPrivilege', Incoming.SupremeMsgProxy.peakPrivilege, () => ({ grade: 1, gp: 0 }));

const mostLeft = () => Number(templates.configtemp?.[ConfigConst.PEAK_PRIVILEGE_MAX_TIME]?.value) || 0;
/**
 * Negative once the end has passed, or if nothing was ever bought, because a missing `p1` counts
 * as 0. Callers compare it with 0 or cap it.
 */
const timeLeft = (player: Player) => (book.state(player).act.p1 ?? 0) - player.game.clock.second();

/**
 * Points add up and aren't spent on a grade: each `needgp` is compared with the whole sum, and one
 * gain can climb several grades. A grade without a row needs infinitely many points, which ends
 * the loop at the last one.
 */
function earn(player: Player, points: number): void {
  const gp = peak(player).gp + points;
  let { grade } = peak(player);
  while ((peakGrade(grade + 1)?.needgp ?? Number.POSITIVE_INFINITY) <= gp) grade++;
  peak.change(player, { grade, gp });
  tellAttributes(player);
}

/** Only as long as it lasts. */
const perksOf = (player: Player) =>
  player.game.clock.hasCome(book.state(player).act.p1 ?? 0) ? [] : peakPerks(peak(player).grade);
/**
 * The first perk of the kind counts. Without one, or after the end, the answer is 0, so callers
 * can calculate with it directly.
 */
const perkOf = (player: Player, kind: number) =>
  perksOf(player).find((perk) => perk.kind === kind)?.value ?? 0;

const book = activityBook(peakPrivilege, {
  name: 'peak_privilege',
  runs: { days: YEARS, every: YEARS },
  p1: PEAK_DAYS * DAY_SECONDS,
  bags: [
    {
      price: PEAK_PRICE,
      goods: PEAK_GOODS,
      times: Number.POSITIVE_INFINITY,
      conditions: [{ value: PeakBag.BOUGHT, p1: PEAK_PRICE }],
      // Can be extended only while less than the configured time is left. If that is 0 or missing,
      // the limit becomes 1 second, and it sells again only after it has run out.
      allowed: (player) => timeLeft(player) < Math.max(mostLeft(), 1),
    },
    { goods: PEAK_DAILY, times: Number.POSITIVE_INFINITY, conditions: [{ value: PeakBag.DAILY }] },
  ],
  taken: ({ player, paid }) => {
    if (!paid) return;
    // An extension starts at the old end, not now: with 5 days left, 30 more make 35. After a
    // lapse the negative rest is cut to 0, and it starts now.
    const begin = player.game.clock.second() + Math.max(timeLeft(player), 0);
    // Whoever extends it has taken the goods of today, or not.
    const waits = timeLeft(player) > 0 ? book.state(player).act.p2 : 1;
    // `begin` and `waits` are worked out before this change, because `timeLeft` reads the `p1`
    // that is overwritten here.
    book.change(player, ({ act }) => Object.assign(act, { p1: begin + PEAK_DAYS * DAY_SECONDS, p2: waits }));
    earn(player, PURCHASE);
  },
  // Only the second bag, at place 1, is claimed this way; the first is refused as closed.
  claim: (claim) => {
    const { player, place } = claim;
    const waits = timeLeft(player) > 0 && book.state(player).act.p2;
    if (place !== 1 || !waits) {
      player.notice(place === 1 && timeLeft(player) > 0 ? TAKEN : CLOSED);
      return;
    }
    // The mark is cleared before the goods are handed out, so that a second claim on the same day
    // is turned down.
    book.change(player, ({ act }) => Object.assign(act, { p2: 0 }));
    book.take({ ...claim, count: 1 });
    earn(player, DAY);
  },
});

export default defineWorld({
  activities: [book],

  sales: Object.fromEntries(
    TIME_CARDS.map(({ lasts }, place) => [
      ChargeSubject.TIME_CARD + place,
      {
        name: 'Time card',
        // No price while the card still runs, which `deliver` doesn't rely on: it handles a
        // running card as well.
        price: (player: Player) => (daysOf(player, place) ? undefined : prices[place]),
        deliver: (player: Player, _card: number | string, price: number) => {
          // A lasting card can't be lengthened, so a second payment for it is returned and the
          // card stays as it is.
          if (!lasts && daysOf(player, place)) {
            if (price) payBack(player, price);
            return;
          }
          const { ends } = held(player);
          // Paid for once more, it lasts longer.
          ends[place] = Math.max(ends[place], player.day) + (lasts || LASTING);
          tellCards(player);
        },
      },
    ]),
  ),

  requests: {
    [Outgoing.SupremeMsgProxy.sendCardPrivilege]: (player, card) => {
      // The client counts cards from 1, while `ends` and the bits count from 0.
      const place = whole(card, 1, TIME_CARDS.length) - 1;
      const state = held(player);
      if (!daysOf(player, place) || hasBit(state.taken, place)) {
        player.notice(daysOf(player, place) ? TAKEN : CLOSED);
        return;
      }
      // Marked as taken before `give`, and the bit stays until `newDay`.
      state.taken = withBits(state.taken, [place]);
      tellCards(player);
      give(player, templates.previewtemp?.[timeCards[place].reward], { show: true });
    },
  },

  login: {
    counters: (player) => {
      tellCards(player);
      peak.tell(player);
    },
  },

  lapses: {
    // Each day of a card is paid for, whether its holder comes or not.
    timeCards: {
      name: 'time_tab',
      left: (player, days) =>
        timeCards.flatMap(({ reward }, place) => {
          const isTaken = hasBit(held(player).taken, place);
          // Counts no more days than the card covers, less one if that day's reward was taken: 3
          // days with 2 left and one taken leave 1. For a card that has ended the result could be
          // -1, hence the 0 below.
          const count = Math.min(days, daysOf(player, place)) - Number(isTaken);
          return amountsOf(templates.previewtemp?.[reward], Math.max(0, count));
        }),
    },
    peakPrivilege: {
      left: (player, days) => {
        // Days that begin after today and are still covered. With 200,000 seconds left it is 3;
        // over 3 days at most 2 of them count, and goods still waiting from today make it 3
        // portions.
        const later = Math.ceil((timeLeft(player) - 1) / DAY_SECONDS);
        const waits = book.state(player).act.p2 ?? 0;
        return amountsOf(PEAK_DAILY, waits + Math.max(0, Math.min(days - 1, later)));
      },
    },
  },
  // The bits must be cleared before the client is told. The peak privilege is written only if its
  // mark really changes.
  newDay: (player) => {
    held(player).taken = 0;
    tellCards(player);
    const waits = Number(timeLeft(player) > 0);
    if (waits !== (book.state(player).act.p2 ?? 0))
      book.change(player, ({ act }) => Object.assign(act, { p2: waits }));
  },

  coins: (player) => perkOf(player, PeakPerk.COINS),

  /** A share of what the holder has, in thousandths. */
  enlarges: (player, { atk = 0, atkmax = 0, hp = 0 }) => {
    // A value of 20 is 2 percent: 1000 attack gives 20 more, 1400 gives 28. With 100 more life,
    // `cap` is 2 * 48 + 25 = 121.
    const more = (value: number, kind: number) => Math.round((value * perkOf(player, kind)) / 1000);
    const [attack, most] = [more(atk, PeakPerk.ATTACK), more(atkmax, PeakPerk.ATTACK)];
    const life = more(hp, PeakPerk.LIFE);
    return { atk: attack, atkmax: most, hp: life, cap: Math.round(2 * (attack + most) + life / 4) };
  },
});
