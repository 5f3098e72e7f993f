/*
 * Connects the mounts' harness, rankings, worships and camp to the server. Requests are reduced to
 * plain values and handed on to the books or to putOn, which moves pieces from the bag onto a
 * mount. Worn pieces lie in a bag of their own, from which the attributes are summed up.
 */
import { Bag } from '#core/goods/bags';
import { addAttributes } from '#core/growth/attributes';
import { Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { give, goodsTemplate, held, setInto, stacksOf, takeOut } from '#server/core/bag';
import { role, tellAttributes } from '#server/core/records';
import { rankingOf } from '#server/core/rooms';
import { templates } from '#server/core/templates';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { text, whole } from '#server/values';
import { mountLine } from '../core/sample/lines.ts';
import { PIECES } from './harness.ts';
import { CAMP_BOX } from './protocol.ts';
import { beginDay, rewardMaster, tellCamp, tellRank, tellWorships, worship } from './sample/books.ts';
import { MADE_FROM, pieceAt } from './sample.ts';

const { ImmortalMsgProxy: Ask } = Outgoing;

const PLACES = 10;

/** Puts pieces on a mount. Each says of itself whose it is, and where it lies. */
function putOn(player: Player, mount: number, pieces: readonly unknown[]): void {
  if (!mountLine.gradesOf(player)[mount]) {
    player.notice('public010');
    return;
  }
  // The list comes from the client, so no more entries are handled than there are kinds of pieces.
  for (const piece of pieces.slice(0, PIECES.length)) {
    const tid = whole(piece, 1);
    // An id divided by 100,000 gives its kind. An unknown kind has index -1 and so place 0, which
    // the next line skips.
    const place = PIECES.indexOf(Math.floor(tid / 100_000) as (typeof PIECES)[number]) + 1;
    if (!place || !held(player, tid)) continue;
    // Mount and place share one number: place 2 on mount 3 is 32. This stays unique only while
    // places are below ten.
    const p1 = PLACES * mount + place;
    const worn = stacksOf(player, Bag.TEN_MOUNTS).find((stack) => Number(stack.p1) === p1);
    // The old piece has to go first, or two stacks would claim the same place.
    if (worn) takeOut(player, worn);
    setInto(player, tid, Bag.TEN_MOUNTS, { p1 });
  }
  tellAttributes(player);
}

export default defineWorld({
  requests: {
    [Ask.getNineRankArgs]: (player, rank) => tellRank(player, text(rank, 50)),
    [Ask.sendWorshipInfo]: (player, master, part, uid, place) =>
      worship(player, whole(master), whole(part), whole(Number(uid)), whole(place, 1)),
    [Ask.sendTenMountEquip]: (player, mount, pieces) =>
      putOn(player, whole(mount, 1), Array.isArray(pieces) ? pieces : []),
    [Ask.getTenmountMasterReward]: (player) =>
      rewardMaster(player, templates.previewtemp?.[`${CAMP_BOX}_1`] ?? []),
  },
  login: {
    counters(player) {
      tellWorships(player);
      tellCamp(player);
    },
  },
  newDay: beginDay,
  /** Whoever raises a mount may be the strongest rider then. */
  raised(player, master) {
    if (master === mountLine.look.master) tellCamp(player);
  },
  rankings: { [RankType.TEN_WAR_RIDE_DAMAGE_RANK]: rankingOf },
  attributes(player) {
    const sum: Record<string, number> = { cap: 0 };
    for (const { tid } of stacksOf(player, Bag.TEN_MOUNTS)) {
      // This p1 is from the template and names the attribute row, unlike the p1 of a stack, which
      // tells where the piece lies.
      const { p1 = 0, p2 } = goodsTemplate(tid) ?? {};
      sum.cap += Number(p2) || 0;
      addAttributes(sum, templates.attrtemp?.[p1]);
    }
    return sum;
  },
  grown(player) {
    const { chapter } = role(player);
    // The chapter must be past the mark: chapter 100 still gives make 1, chapter 101 gives make 2.
    // Up to chapter 30 the result is -1, and nothing is given.
    const make = MADE_FROM.findLastIndex((from) => from < chapter);
    const grades = mountLine.gradesOf(player);
    const [first] = (mountLine.look.raise.parts ?? []).filter((part) => grades[part]);
    if (make < 0 || !first) return;
    const pieces = PIECES.map((_, place) => pieceAt(place, make));
    give(
      player,
      pieces.map((tid) => ({ tid, count: 1 })),
    );
    // The pieces must be in the bag by now, because putOn passes over what the player doesn't
    // hold.
    putOn(player, first, pieces);
  },
  drops: MADE_FROM.map((from, make) => ({
    goods: PIECES.map((_, place) => pieceAt(place, make)),
    from,
    to: (MADE_FROM[make + 1] ?? Number.POSITIVE_INFINITY) - 1,
    boss: 40,
  })),
});
