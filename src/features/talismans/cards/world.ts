/*
 * Runs the cards on the server: a mirrored record for each player, and three books that write
 * levels, stars and kinds into it. Requests go to the books, which also supply attributes and
 * bring a grown player up to date, while the drops decide where cards and souls are found.
 */
import { addAttributes } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { eagerShare } from '#server/core/journey';
import { role } from '#server/core/records';
import { risingDrops } from '#server/core/roadDrops';
import { defineWorld, mirror } from '#server/defineWorld';
import { whole } from '#server/values';
import { type CardRecord, cardLevels, cardStars, cardTypes } from './growth.ts';
import { cardTrail, firstCards } from './sample.ts';

const cards = mirror(
  'talismanCards',
  Incoming.TalismanMsgProxy.talismanLegendInfoUpdate,
  (): CardRecord => ({ tailsmanAuxInfos: {}, tailsmanAuxUpInfos: {}, tailsmanAuxTypeInfos: {} }),
);

const bookOf = (growth: Growth<CardRecord>, field: keyof CardRecord) =>
  growthBook(growth, {
    state: cards,
    // The new grades are laid over the old ones of this one field, so that the other cards or
    // kinds in it keep theirs.
    write: (player, grades) => cards.change(player, { [field]: { ...cards(player)[field], ...grades } }),
  });

const levels = bookOf(cardLevels, 'tailsmanAuxInfos');
const types = bookOf(cardTypes, 'tailsmanAuxTypeInfos');
const stars = growthBook(cardStars, {
  state: cards,
  write(player, grades) {
    const { tailsmanAuxInfos, tailsmanAuxUpInfos } = cards(player);
    // With its first star a card has its first level.
    const fresh = Object.keys(grades).filter((card) => !tailsmanAuxInfos[card]);
    // A card at level 7 keeps its level, and one without a level gets 1. Both maps go into one
    // change, so that no card is seen with a star but without a level.
    cards.change(player, {
      tailsmanAuxUpInfos: { ...tailsmanAuxUpInfos, ...grades },
      tailsmanAuxInfos: { ...tailsmanAuxInfos, ...Object.fromEntries(fresh.map((card) => [card, 1])) },
    });
  },
});

const { TALISMAN_AUX_CH: OPENS, TID_TALISMAN_SOUL: SOUL } = StaticData;

export default defineWorld({
  requests: levels.requests,
  // Legends wake by the same request.
  joins: joinRequests(stars, types),
  attributes(player) {
    const sum: Record<string, number> = {};
    // The stars are left out of the sum: they count by the levels that they allow.
    for (const book of [levels, types]) addAttributes(sum, book.attributes(player));
    return sum;
  },
  login: { counters: cards.tell },
  shown: (player) => ({ fabao: { hd: cards(player).tailsmanAuxUpInfos } }),
  starts: {
    /** `cards:50` gives so many of every card, and souls for them. */
    cards(player, text) {
      // Twenty souls come with each count, so 50 brings 50 of each card and 1,000 souls.
      const count = whole(Number(text), 1, 999);
      give(player, [...cardTrail.map(({ tid }) => ({ tid, count })), { tid: SOUL, count: 20 * count }]);
    },
  },
  grown(player) {
    const { chapter } = role(player);
    if (chapter <= OPENS) return;
    // The place in the trail plus one is the card's number. The comparison is strict: the weather
    // cards, which drop from chapter 33 on, are counted as found from chapter 34 on.
    const found = cardTrail.flatMap(({ from }, index) => (from < chapter ? index + 1 : []));
    // Stars go first, because they bring the first level and set the cap for more. Kinds go last,
    // because they are measured by the levels of their cards.
    stars.grown(player, found, eagerShare(player));
    levels.grown(player, found, eagerShare(player));
    types.grown(player);
  },
  drops: [
    // The first boss leaves cards enough to begin with.
    ...firstCards.slice(0, 3).map((tid) => ({ goods: [tid], from: OPENS, to: OPENS, boss: 100 })),
    { goods: [SOUL], from: OPENS, boss: 100, road: 6, count: 8 },
    ...risingDrops(cardTrail, { boss: 40 }),
  ],
});
