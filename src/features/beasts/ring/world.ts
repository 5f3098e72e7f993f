/*
 * Runs the cloak ring on the side of the world. Three records per player hold the ring, the cloaks
 * and the sets; four growth books read them through one common state and write back to the record
 * they belong to. Requests go to the books, except that the one for stars is wrapped here, to add
 * wearing and the news of a first star. The same books give the attributes and equip players who
 * start further on.
 */
import { addAttributes } from '#core/growth/attributes';
import { Incoming, Outgoing } from '#core/tables/messages';
import { give } from '#server/core/bag';
import { growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { eagerShare } from '#server/core/journey';
import { looks, role } from '#server/core/records';
import { firstDrops, risingDrops } from '#server/core/roadDrops';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { CloakOp, cloakMeals, cloakOf, cloakSets, cloakStars, type RingRecord, ringLevel } from './growth.ts';
import { CLOAKS_FROM, cloakTrail, MOTHS, POLISH } from './sample.ts';

const In = Incoming.LordOfRingMsgProxy;
const Ask = Outgoing.LordOfRingMsgProxy;

const fresh = (): Record<string, number | undefined> => ({});
const ring = mirror('cloakRing', In.upg, fresh);
const cloaks = mirror('cloaks', In.starAndEat, fresh);
const sets = mirror('cloakSets', In.total, fresh);
const state = (player: Player): RingRecord => ({
  upgData: ring(player),
  starAndEatData: cloaks(player),
  totalData: sets(player),
});

/**
 * Puts a prefix before the part numbers: 'gat_' turns { 7: 12 } into { gat_7: 12 }. Stars and
 * meals share one record, and this keeps their keys apart.
 */
const byName = (prefix: string, values: Record<number, number>) =>
  Object.fromEntries(Object.entries(values).map(([part, value]) => [prefix + part, value]));

const polishing = growthBook(ringLevel, {
  state,
  write: (player, grades, points) => ring.change(player, { ...grades, ...byName('gp_', points) }),
});
const starring = growthBook(cloakStars, { state, write: cloaks.change });
const feeding = growthBook(cloakMeals, {
  state,
  write: (player, eaten) => cloaks.change(player, byName('gat_', eaten)),
});
const collecting = growthBook(cloakSets, { state, write: sets.change });
const books = [polishing, starring, feeding, collecting];

export default defineWorld({
  requests: {
    ...joinRequests(...books),
    // Has to come after the spread above, as it replaces the books' own answer to this request and
    // calls it for everything but wearing.
    [Ask.sendStar](player, op, value) {
      const cloak = whole(value, 1);
      // Reads the record anew at each call, so that asking before and after the request shows
      // whether the cloak has just been gained.
      const isThere = () => !!cloaks(player)[cloak];
      const wasThere = isThere();
      if (op !== CloakOp.WEAR) starring.requests[Ask.sendStar](player, op, cloak);
      else if (wasThere) looks.change(player, { ring: String(cloakOf(cloak)?.p5 ?? '') });
      else player.notice('public010');
      // Only the first star is announced, and in a message of its own, because the client takes no
      // stars from one with an a_ key.
      if (!wasThere && isThere()) player.send(In.starAndEat, { [`a_${cloak}`]: 1 });
    },
  },
  attributes(player) {
    const sum: Record<string, number> = {};
    for (const book of books) addAttributes(sum, book.attributes(player));
    return sum;
  },
  login: {
    counters(player) {
      for (const record of [ring, cloaks, sets]) record.tell(player);
    },
  },
  starts: {
    /** `cloaks:20` gives so many of all cloaks, with polish and moths. */
    cloaks(player, text) {
      // With 20 that makes 20 pieces of each cloak, 200 polish and 100 moths.
      const count = whole(Number(text), 1, 999);
      const all = cloakTrail.map(({ tid }) => ({ tid, count }));
      give(player, [...all, { tid: POLISH, count: 10 * count }, { tid: MOTHS, count: 5 * count }]);
    },
  },
  grown(player) {
    const { chapter } = role(player);
    // The place in the trail plus 1 is the number of the cloak. Chapter 80 finds none, 81 the
    // first four, 131 eight and 201 all twelve.
    const found = cloakTrail.flatMap(({ from }, index) => (from < chapter ? index + 1 : []));
    // Without a cloak the ring stays unpolished as well.
    if (!found.length) return;
    starring.grown(player, found, eagerShare(player));
    feeding.grown(player, found);
    polishing.grown(player);
    collecting.grown(player);
  },
  drops: [
    ...firstDrops(cloakTrail),
    { goods: [POLISH], from: CLOAKS_FROM, boss: 100, count: 2 },
    { goods: [MOTHS], from: CLOAKS_FROM, boss: 50 },
    ...risingDrops(cloakTrail, { boss: 10 }),
  ],
});
