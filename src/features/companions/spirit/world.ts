/*
 * Keeps the server's side of the spirits' evolutions, gear and suits. Three growth books take the
 * requests: evolutions are written into the spirit's line, pieces and suits into one mirrored
 * record that the client is told of. From these the attributes are summed up anew when asked for.
 * Login sends the evolutions and the worn gear, since a client starts without them.
 */
import { addAttributes, attributesAt, partsOf, templateOf } from '#core/growth/attributes';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { give } from '#server/core/bag';
import { growthBook, raisedPart } from '#server/core/growthBook';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { spirits } from '../core/companions.ts';
import { lineOf, showFollower } from '../core/sample/lineBooks.ts';
import { evolutionAt, stageOfBody } from '../core/spirits.ts';
import { type Evolutions, spiritEquip, spiritEvolution, spiritOf, spiritSuit } from './growth.ts';
import { MOONSTONE, pieceGoods, piecesIn, suitsFrom } from './sample.ts';

const { ImmortalMsgProxy: Ask } = Outgoing;
const { ImmortalMsgProxy: Tell } = Incoming;
const { SPIRIT } = MasterType;

type Grades = Record<string, number>;

const worn = mirror('spiritGear', Tell.spiriEquipActivate, () => ({
  equipDict: {} as Grades,
  suitDict: {} as Grades,
}));

const evolutionsOf = (player: Player): Evolutions => {
  const { evoInfo: levels, sgradeDict: stars } = lineOf(player, SPIRIT);
  // A body that hasn't been raised, or stands at 0, counts as grade 1.
  const stageOf = (body: number) =>
    stageOfBody(body, raisedPart(player, MasterType.GODDESS_BODY, body)?.grade || 1);
  return { levels, stars, bodies: [stageOf(1), stageOf(2)] };
};

function tellEvolutions(player: Player): void {
  const levels = Object.entries(lineOf(player, SPIRIT).evoInfo);
  // Without evolutions no message goes out at all, so this can't tell a client that its levels are
  // gone.
  if (!levels.length) return;
  player.send(Tell.immData, {
    [SPIRIT]: Object.fromEntries(levels.map(([kind, level]) => [`evo_${kind}`, level])),
  });
}

const evolutions = growthBook(spiritEvolution, {
  state: evolutionsOf,
  // The line has to be written first, since both the message and the follower's look are made from
  // it.
  write(player, levels) {
    Object.assign(lineOf(player, SPIRIT).evoInfo, levels);
    tellEvolutions(player);
    showFollower(player, SPIRIT);
  },
});

const equipment = growthBook(spiritEquip, {
  state: worn,
  // Merges the new grades into a copy of the old ones; the pieces that weren't raised would be
  // lost otherwise.
  write: (player, grades) => worn.change(player, { equipDict: { ...worn(player).equipDict, ...grades } }),
});
const suits = growthBook(spiritSuit, {
  state: worn,
  write: (player, grades) => worn.change(player, { suitDict: { ...worn(player).suitDict, ...grades } }),
});

/** An evolution makes its spirit stronger by a share of what that gives. */
function evolved(player: Player): Grades {
  const sum: Grades = { cap: 0 };
  const { levels, stars } = evolutionsOf(player);
  for (const kind of partsOf(spiritEvolution)) {
    // p6 counts in thousandths: 200 is a share of 0.2. Without an evolution the number is NaN,
    // which falls back to 0 and adds nothing.
    const share = Number(evolutionAt(kind, levels[kind] ?? 0)?.p6) / 1000 || 0;
    const given = attributesAt(spirits.raise, spiritOf(kind), stars[spiritOf(kind)] ?? 0);
    const more = Object.entries(given ?? {}).map(([name, value]) => [
      name,
      Math.round(Number(value) * share),
    ]);
    const raised = Object.fromEntries(share ? more : []);
    addAttributes(sum, raised);
    // p1 is counted into cap as well: two stars giving 30 at a share of 0.2 add 6. Rounding comes
    // before the sum, for every attribute by itself.
    sum.cap += raised.p1 ?? 0;
  }
  return sum;
}

/** Puts on and raises several pieces, as far as the player has more of them. */
function wear(player: Player, pieces: unknown): void {
  // Takes a single piece or a list. Repeated numbers fall together, and those that aren't pieces
  // drop out in the filter below, so [2, 2] raises piece 2 once.
  const wanted = new Set([pieces].flat().map((piece) => whole(piece)));
  equipment.raiseAll(
    player,
    partsOf(spiritEquip).filter((piece) => wanted.has(piece)),
    { past: true },
  );
}

export default defineWorld({
  requests: {
    ...evolutions.requests,
    ...suits.requests,
    [Ask.sendSpiritEquip]: wear,
  },
  login: {
    player(player) {
      tellEvolutions(player);
      worn.tell(player);
    },
  },
  attributes(player) {
    // evolved returns a fresh object, so the books' shares can be added into it without touching a
    // stored record.
    const sum = evolved(player);
    for (const book of [equipment, suits]) addAttributes(sum, book.attributes(player));
    return sum;
  },
  grown(player) {
    // A spirit's number is also that of its suit, so a grown player gets pieces for the spirits
    // already called.
    const own = Object.keys(lineOf(player, SPIRIT).sgradeDict).map(Number);
    equipment.grown(player, own.flatMap(piecesIn));
    suits.grown(player);
    evolutions.grown(player);
  },
  /** Whoever has all companions has something for the spirits to wear, too. */
  starts: {
    companions: (player) =>
      give(player, [
        { tid: MOONSTONE, count: 5 },
        ...partsOf(spiritEquip)
          .filter((piece) => templateOf(spiritEquip, piece))
          .map((piece) => ({ tid: pieceGoods(piece), count: 3 })),
      ]),
  },
  drops: [
    { goods: [MOONSTONE], from: 40, boss: 10 },
    ...suitsFrom.map(({ suit, from }) => ({
      goods: piecesIn(suit).map(pieceGoods),
      from,
      road: 0.3,
      boss: 10,
    })),
  ],
});
