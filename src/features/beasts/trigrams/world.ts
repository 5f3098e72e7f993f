/*
 * Runs the server's side of the paintings. Requests, state, attributes and login come from
 * `books`; around them this adds a gift for a raised group, a flat bonus on the attributes and a
 * shop that looks at the player's progress. The rest supplies the world: drops of scraps, paper
 * and ink, a starting stock, and the progress that suits a player of a given chapter.
 */
import { getCap } from '#core/data/fightingPower';
import { attributesAt, partsOf } from '#core/growth/attributes';
import { ShopType } from '#core/shop/rules';
import { Incoming, Outgoing } from '#core/tables/messages';
import { give, held } from '#server/core/bag';
import { role } from '#server/core/records';
import { defineWorld } from '#server/defineWorld';
import { whole } from '#server/values';
import { ALL } from '../../character/passives/passives.ts';
import { partBooks } from '../partBooks.ts';
import { eightTrigrams, foundBonus, isFound, isUncovered, levelBonus } from './growth.ts';
import { allScraps, firstScraps, INK, paperTrail } from './sample.ts';

const { etPartUpgrade, etPartStar, etGroupUpgrade } = Incoming.EightTrigramsMsgProxy;
const { getGroupUpg } = Outgoing.EightTrigramsMsgProxy;
const { levels, groups } = eightTrigrams;

const toAll = (value: number) => Object.fromEntries(ALL.map((name) => [name, value]));

const books = partBooks(eightTrigrams, {
  name: 'paintings',
  messages: [etPartUpgrade, etPartStar, etGroupUpgrade],
  // The row's `p1` plus the worth of the level bonus spread over ALL; a part without a row counts
  // 0 for the first.
  power: (part, level) =>
    (attributesAt(levels, part, level)?.p1 ?? 0) + getCap(toAll(levelBonus(part, level))),
});

const [{ from: OPENS }] = paperTrail;
/** Players complete a painting in so many chapters. */
const WORK = 70;
/** All scraps are there before the ink has dried. */
const FOUND_FIRST = 1.5;

/** What the restorer thanks with for a painting whose pieces are all back. */
const THANKS = { tid: INK, count: 100 };

export default defineWorld({
  requests: {
    ...books.requests,
    [getGroupUpg](player, op, group) {
      // Read afresh before and after the request, since the difference is what tells that `books`
      // let the group rise. An unchanged number earns no thanks.
      const risen = () => books.state(player).groupUpgData[whole(group, 1)] ?? 0;
      const before = risen();
      books.requests[getGroupUpg](player, op, group);
      if (risen() > before) give(player, [THANKS], { show: true });
    },
  },
  attributes(player) {
    const { partUpgData, partStarData } = books.state(player);
    // A star adds the found bonus, a level the level bonus. The sum goes in full to each name in
    // ALL, so `cap` has to grow by the worth of that same addition.
    const bonus = partsOf(levels).reduce(
      (sum, part) =>
        sum + (partStarData[part] ? foundBonus(part) : 0) + levelBonus(part, partUpgData[part] ?? 0),
      0,
    );
    const given = books.attributes(player);
    const more = toAll(bonus);
    for (const name of ALL) given[name] = (given[name] ?? 0) + more[name];
    return { ...given, cap: given.cap + getCap(more) };
  },
  login: books.login,
  /** A page opens with the painting before it. Nobody buys a scrap that is of no more use. */
  shopHours: {
    // Paintings count from 1: the paper at place 0 asks for painting 1, and an unknown one, at -1,
    // for painting 0.
    [ShopType.EIGHT_TRIGRAMS]: (player, { moneytype, itemid }) =>
      isUncovered(books.state(player), 1 + paperTrail.findIndex(({ tid }) => tid === moneytype)) &&
      !isFound(books.state(player), itemid, (tid) => held(player, tid)),
  },
  starts: {
    /** `paintings:1` gives so many of all their scraps, and ink and paper for them. */
    paintings(player, text) {
      const count = whole(Number(text), 1, 999);
      give(player, [
        ...allScraps.map((tid) => ({ tid, count })),
        ...paperTrail.map(({ tid }) => ({ tid, count: 50 * count })),
        { tid: INK, count: 300 * count },
      ]);
    },
  },
  grown(player) {
    const { chapter } = role(player);
    for (const [index, { from }] of paperTrail.entries()) {
      const share = Math.min((chapter - from) / WORK, 1);
      // Leaving the loop here relies on `paperTrail` being in rising order of `from`.
      if (share <= 0) break;
      const parts = groups.members(index + 1);
      // At 35 chapters past `from`, `share` is 0.5, so 0.75 of the parts are found, 6 of 8. From
      // two thirds on the slice takes them all, while the levels still grow.
      const found = parts.slice(0, Math.ceil(FOUND_FIRST * share * parts.length));
      const of = (value: number) => Object.fromEntries(found.map((part) => [part, value]));
      const isWhole = found.length === parts.length;
      books.put(player, {
        stars: of(1),
        levels: of(Math.round(share * levels.top(parts[0]))),
        ...(isWhole && { groups: { [index + 1]: 1 } }),
      });
    }
  },
  drops: [
    // The first boss leaves something to wonder about.
    ...firstScraps.map((tid) => ({ goods: [tid], from: OPENS, to: OPENS, boss: 100 })),
    ...paperTrail.map(({ tid, from }) => ({ goods: [tid], from, boss: 100, count: 4 })),
    { goods: [INK], from: OPENS, boss: 100, road: 8, count: 10 },
  ],
});
