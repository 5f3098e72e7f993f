/*
 * Keeps each player's god ranks on the server. A beaten chapter boss may bring the first rank, and
 * requests from the client raise the others through the growth book. Raises end in `write`, which
 * stores the count and tells the client. `isLate` carries a mark from the `grown` hook to the
 * login step that grows the ranks.
 */
import { raiseState } from '#core/growth/raiseState';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { activityBook } from '#server/core/activityBook';
import { Deed } from '#server/core/deed';
import { growthBook, raiserOf } from '#server/core/growthBook';
import { role } from '#server/core/records';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { godRankActivity } from './activity.ts';
import { godRanks } from './ranks.ts';

const { sendActGodRank } = Outgoing.GodRankMsgProxy;
const LADDER = 1;

const ranks = slice('godRank', () => ({ currPro: 0, isLate: false }));

const book = growthBook(godRanks, {
  state: ranks,
  // Stores before telling, because `tell` reads the stored count.
  write: (player, { [LADDER]: reached }) => {
    ranks(player).currPro = reached;
    tell(player);
  },
});

function tell(player: Player): void {
  // Sends one key for each rank reached: a count of 2 gives `g_0` and `g_1`, and 0 gives an empty
  // message.
  const reached = Array.from({ length: ranks(player).currPro }, (_, rank) => [`g_${rank}`, 1]);
  player.send(Incoming.GodRankMsgProxy.godRankUpdate, Object.fromEntries(reached));
}

/** The first rank comes by itself, and with it the way to the others. */
function welcome(player: Player): void {
  // A player who has a rank already is passed over, so later bosses change nothing. If the realm
  // is still below 4, no rank comes and the next boss tries again.
  const isNew = ranks(player).currPro === 0 && role(player).chapter >= StaticData.GOD_RANK_OPEN_CHAPTER;
  if (isNew && raiseState(godRanks, LADDER, 1, raiserOf(player)).is === 'ready') book.raise(player, LADDER);
}

export default defineWorld({
  activities: [activityBook(godRankActivity, { bags: [] })],
  attributes: book.attributes,
  login: {
    time: (player) => {
      if (!ranks(player).isLate) return;
      // Cleared before growing, so the ranks grow once for each mark.
      ranks(player).isLate = false;
      book.grown(player, undefined, 1);
    },
    counters: tell,
  },
  // The realm, which the ranks ask for, may still have to grow.
  grown: (player) => {
    ranks(player).isLate = role(player).chapter >= StaticData.GOD_RANK_OPEN_CHAPTER;
  },
  deeds: (player, kind) => {
    if (kind === Deed.CHAPTER_BOSS) welcome(player);
  },
  operation: (player, ...values) => {
    const [kind, op, none, rank] = values;
    // The top rank is excluded, as nothing lies above it. Values of another shape are answered
    // with false and never reach the book.
    const isMeant =
      kind === 1 && op === 1 && none === 0 && typeof rank === 'number' && rank < StaticData.GOD_RANK_GRADE;
    if (isMeant) book.requests[sendActGodRank](player, ...values);
    return isMeant;
  },
});
