/*
 * Keeps a player's goddesses, their pieces and their skills on the server and raises them on
 * request. Three mirrored records hold the levels, and `state` bundles them for the three growth
 * books. A book works out a raise and hands the new grades to its `write`, which puts them back
 * into a record. After a change to bodies or pieces the summed `cap` is worked out again and sent
 * along with the bodies.
 */
import { addAttributes, partsOf } from '#core/growth/attributes';
import { raiseState } from '#core/growth/raiseState';
import { Incoming, Outgoing } from '#core/tables/messages';
import { give } from '#server/core/bag';
import { growthBook, raiserOf } from '#server/core/growthBook';
import { eagerShare } from '#server/core/journey';
import { role } from '#server/core/records';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import {
  GoddessOp,
  type GoddessRecord,
  goddesses,
  goddessesFed,
  goddessPieces,
  goddessSkills,
  levelOf,
} from './growth.ts';
import { GODDESS_FROM, giftOf, STARDUST } from './sample.ts';

const { GoddessWarMsgProxy: Ask } = Outgoing;
const { goddessUpgrade, goddessSkillUp, goddessEquipUp } = Incoming.GoddessWarMsgProxy;

type Levels = Record<string, number>;
const bodies = mirror('goddesses', goddessUpgrade, (): Levels => ({}));
const pieces = mirror('goddessPieces', goddessEquipUp, (): Levels => ({}));
const skills = mirror('goddessSkills', goddessSkillUp, (): Levels => ({}));

/**
 * A new wrapper is built on each call, but the records inside are the live ones, so a book sees
 * what was written just before.
 */
const state = (player: Player): GoddessRecord => ({
  bodyData: bodies(player),
  equipData: pieces(player),
  skillData: skills(player),
});

/** The power of all of it stands beside the goddesses. */
function tellBodies(player: Player): void {
  // `cap` is worked out from the levels already stored, so new grades have to be in the records
  // before this runs, and `cap` has to be set before the record is told.
  bodies(player).cap = attributes(player).cap;
  bodies.tell(player);
}

const offerings = growthBook(goddesses, {
  state,
  write(player, grades, points) {
    // Grades and gathered points share one flat record, and the prefix keeps their keys apart:
    // points of `{ 3: 40 }` are stored as `gp_3: 40`.
    const experience = Object.entries(points).map(([goddess, gathered]) => [`gp_${goddess}`, gathered]);
    Object.assign(bodies(player), grades, Object.fromEntries(experience));
    tellBodies(player);
  },
  ways: [goddessesFed],
});
const adornment = growthBook(goddessPieces, {
  state,
  write(player, grades) {
    // Pieces count towards `cap`, which lives in the bodies record, so that record has to follow.
    pieces.change(player, grades);
    tellBodies(player);
  },
});
const lessons = growthBook(goddessSkills, { state, write: skills.change });

function attributes(player: Player): Levels {
  // Starting from 0 gives `cap` a number even when no book adds to it.
  const sum: Levels = { cap: 0 };
  for (const book of [offerings, adornment, lessons]) addAttributes(sum, book.attributes(player));
  return sum;
}

/** The first offering wakes a goddess. After that she takes as much as there is. */
function offer(player: Player, op: number, goddess: number): void {
  // Offering everything needs a level above 1. At level 1 an `OFFER_ALL` is handled as a single
  // offering.
  const takesAll = op === GoddessOp.OFFER_ALL && levelOf(state(player), goddess) > 1;
  const way = takesAll ? goddessesFed : goddesses;
  const { is } = raiseState(way, goddess, undefined, raiserOf(player));
  // Whoever offers all at once may have nothing left by the second request.
  if (takesAll && is === 'short') bodies.tell(player);
  else offerings.raise(player, goddess, undefined, way);
}

export default defineWorld({
  requests: {
    ...adornment.requests,
    ...lessons.requests,
    [Ask.requestBodyData]: (player, op, goddess) =>
      offer(player, whole(op, GoddessOp.OFFER, GoddessOp.OFFER_ALL), whole(goddess, 1)),
  },
  attributes,
  login: {
    counters(player) {
      for (const record of [pieces, skills, bodies]) record.tell(player);
    },
  },
  starts: {
    /** `goddess:50` gives so many offerings for each, and stardust. */
    goddess(player, text) {
      // With `goddess:50` the player gets 50 of each goddess's gift and 100 * 50 = 5000 stardust.
      const count = whole(Number(text), 1, 9999);
      const gifts = partsOf(goddesses).map((goddess) => ({ tid: giftOf(goddess), count }));
      give(player, [...gifts, { tid: STARDUST, count: 100 * count }]);
    },
  },
  grown(player) {
    // The bound is inclusive: at exactly `GODDESS_FROM` nothing grows yet.
    if (role(player).chapter <= GODDESS_FROM) return;
    for (const book of [offerings, adornment, lessons]) book.grown(player, undefined, eagerShare(player));
  },
  drops: [
    ...partsOf(goddesses).map((goddess) => ({
      goods: [giftOf(goddess)],
      from: GODDESS_FROM,
      boss: 100,
      road: 4,
      count: 3,
    })),
    { goods: [STARDUST], from: GODDESS_FROM, boss: 100, road: 6, count: 150 },
  ],
});
