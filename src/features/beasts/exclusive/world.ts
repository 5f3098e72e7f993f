/*
 * Keeps the grades and purchase times of the exclusive cards in one slice per player, decides
 * which bundles are on sale in the current week, and adds what fans and owners bring to the
 * attributes. Writing grades through the growth book ends in tell, which sends the whole state
 * again; a delivered bundle, a log-in and a new day do the same. Sale times are not stored but
 * worked out from the player's day, so price, boughtAt and tell all depend on saleEnds.
 */
import { addAttributes, partsOf, templateOf } from '#core/growth/attributes';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { give } from '#server/core/bag';
import { growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { journey } from '#server/core/journey';
import { role } from '#server/core/records';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { bonusOf, ExclusiveOp, exclusiveCards, isMadeFor, madeFor } from './growth.ts';
import { cardGoods, OWN, openCards } from './sample.ts';

type Numbers = Record<string, number>;

const WEEK = 7;
/** Each bundle is on sale every so many weeks. */
const TURNS = 2;
/** Who comes to like the player's card, day by day. */
const FANS_A_DAY = 2;

const album = slice('exclusiveCards', () => ({
  grades: {} as Numbers,
  /** The seconds at which bundles were bought. */
  charged: {} as Numbers,
}));

const cards = growthBook(exclusiveCards, {
  state: (player) => album(player).grades,
  // Merges the given grades into the stored ones, so a partial record leaves the other cards
  // alone. tell has to come after the write because it reads the slice.
  write: (player, grades) => {
    Object.assign(album(player).grades, grades);
    tell(player);
  },
});

const rankOf = (card: number) =>
  templateOf({ ...exclusiveCards, master: MasterType.EXCLUSIVE_CARD_RANK }, card);

/**
 * Without a grade on the player's own card there are no fans; with one, day 10 gives 2 * 10 = 20.
 */
const fansOf = (player: Player): number => (album(player).grades[OWN] ? FANS_A_DAY * player.day : 0);

/** The second at which the sale of a bundle ends; 0 for one that has to wait for its week. */
function saleEnds(player: Player, card: number): number {
  // On day 10 the week is floor(9 / 7) = 1. Card 3 is due, as (1 + 3) % 2 is 0, and its sale ends
  // 14 days after the start of the opening day. Card 2 leaves a remainder of 1 and has to wait.
  const week = Math.floor((player.day - 1) / WEEK);
  const isDue = Number(templateOf(exclusiveCards, card)?.p7) > 0 && (week + card) % TURNS === 0;
  return isDue ? dayStart(player.opened) + (week + 1) * WEEK * DAY_SECONDS : 0;
}

/** A purchase counts for the sale in which it was made. */
function boughtAt(player: Player, card: number): number {
  const at = album(player).charged[card] ?? 0;
  // While a bundle is on sale, its end less seven days is the start of that week. A purchase from
  // its sale two weeks before lies below that, so the bundle can be bought again.
  return at > saleEnds(player, card) - WEEK * DAY_SECONDS ? at : 0;
}

/** What the cards give, with what fans and owners add to those that are active. */
function gives(player: Player): Numbers {
  const sum = cards.attributes(player);
  for (const card of partsOf(exclusiveCards)) {
    const rank = rankOf(card);
    if (!rank || !album(player).grades[card]) continue;
    const bonus = bonusOf(isMadeFor(rank, player.id), fansOf(player), madeFor(rank).vip);
    // Numbers are scaled and rounded, so 15 at 1.5 times becomes 23; other values pass unchanged.
    const given = Object.entries(templates.attrtemp?.[bonus.attributes] ?? {}).map(([name, value]) => [
      name,
      typeof value === 'number' ? Math.round(value * bonus.times) : value,
    ]);
    const more = Object.fromEntries(given);
    sum.cap += more.p1 ?? 0;
    addAttributes(sum, more);
  }
  return sum;
}

function tell(player: Player): void {
  const all = partsOf(exclusiveCards);
  const open = all.filter((card) => saleEnds(player, card) > 0);
  const times = (of: (player: Player, card: number) => number) =>
    Object.fromEntries(all.map((card) => [card, of(player, card)]));
  player.send(Incoming.ImmortalMsgProxy.exclusiveUp, {
    ...times((_, card) => album(player).grades[card] ?? 0),
    open,
    award: times(saleEnds),
    charge: times(boughtAt),
    cap: gives(player).cap,
    fans: fansOf(player),
  });
}

export default defineWorld({
  requests: joinRequests(cards, {
    requests: {
      [Outgoing.ImmortalMsgProxy.sendExclusiveUp]: (player, op) => {
        if (op === ExclusiveOp.STATE) tell(player);
      },
    },
  }),
  attributes: gives,
  login: { counters: tell },
  newDay: tell,
  sales: {
    [ChargeSubject.EXCLUSIVE_CARD]: {
      name: 'Bundle of a card',
      price(player, card) {
        const isOnSale = saleEnds(player, Number(card)) > 0 && !boughtAt(player, Number(card));
        return isOnSale ? Number(templateOf(exclusiveCards, Number(card))?.p7) : undefined;
      },
      deliver(player, card) {
        // Stamped before tell, so that the message shows the purchase and price gives undefined
        // for a second one in the same sale.
        album(player).charged[card] = player.game.clock.second();
        give(player, String(templateOf(exclusiveCards, Number(card))?.p8 ?? ''), { show: true });
        tell(player);
      },
    },
  },
  // The player's own card is sold by nobody.
  drops: [
    { goods: [cardGoods[OWN - 1]], from: StaticData.EXCLUSIVE_CH, to: StaticData.EXCLUSIVE_CH, boss: 100 },
    { goods: [cardGoods[OWN - 1]], from: StaticData.EXCLUSIVE_CH + 1, boss: 3 },
  ],
  grown: (player) => {
    if (role(player).chapter <= StaticData.EXCLUSIVE_CH) return;
    // Rounded up: with ten open cards and a journey of 0.25, the first three are grown.
    cards.grown(player, openCards.slice(0, Math.ceil(openCards.length * journey(player))));
  },
});
