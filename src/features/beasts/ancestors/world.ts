/*
 * Keeps the ancestors on the server: who is awake, how many trials are passed and which groups
 * were swept today. Waking runs through `growthBook`, trials through a room or a duel, and tablets
 * through a sale. Whatever changes the record ends in `tell`, which works out every ancestor anew
 * for the client. Growing and starting options write the record directly.
 */
import { SUPERIOR } from '#core/gates/howToFight';
import { partsOf, templateOf } from '#core/growth/attributes';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { TextKey } from '#core/text/TextTable';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { give, held } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { growthBook } from '#server/core/growthBook';
import { attributesOf, role } from '#server/core/records';
import { risingDrops } from '#server/core/roadDrops';
import { roomOf } from '#server/core/rooms';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { BadRequest, whole } from '#server/values';
import type { CardGroup, Grades } from '../knights/growth.ts';
import { knights } from '../knights/world.ts';
import type { AncestorInfo } from './AncestorVo.ts';
import { ancestorGroup, ancestors } from './growth.ts';
import {
  ANCESTOR_MAP,
  guardOf,
  powerOf,
  prizeOf,
  SWEPT_FROM,
  stagesOfAll,
  sweepPrize,
  TrialOp,
  trialPrize,
} from './rules.ts';
import { madeFor, tabletTrail } from './sample.ts';

const { KnightMsgProxy: Tell } = Incoming;
const { KnightMsgProxy: Ask } = Outgoing;

/** Chapters after which grown players have found a tablet, or passed a trial. */
const LATER = 10;

const hall = slice('ancestors', () => ({
  grades: {} as Grades,
  /** By ancestor the trials that are passed. */
  passed: {} as Grades,
  /** The groups that were swept today. */
  swept: [] as number[],
}));

/**
 * Puts together what `ancestors` calls its record. The stars belong to the knights, so the gate
 * counts them there and no copy can fall behind.
 */
const recordOf = (player: Player) => ({
  ancestorGrades: hall(player).grades,
  singleStar: knights(player).singleStar,
});

const tabletOf = (ancestor: number) => Number(templateOf(ancestors, ancestor)?.cost);
const passedIn = (player: Player, ancestor: number) => hall(player).passed[ancestor] ?? 0;
const isAwake = (player: Player, ancestor: number) => (hall(player).grades[ancestor] ?? 0) > 0;
/**
 * Also means that `nextOf` finds no guard: after ten trials it would look for an eleventh.
 */
const isThrough = (player: Player, ancestor: number) => passedIn(player, ancestor) >= stagesOfAll();

/** The ancestors of a group who have no trial left. */
const throughIn = (player: Player, group: CardGroup): number[] =>
  partsOf(ancestors).filter((one) => ancestorGroup(one) === group && isThrough(player, one));

/**
 * Opens at five ancestors without a trial left and closes for the day once the group is in
 * `swept`.
 */
const maySweep = (player: Player, group: CardGroup): boolean =>
  throughIn(player, group).length >= SWEPT_FROM && !hall(player).swept.includes(group);

function infoOf(player: Player, ancestor: number): AncestorInfo {
  // For one with trials left this is true, whatever the group does. For one who is through it
  // follows the sweep, so after sweeping five of them go quiet while a sixth with trials left
  // still calls.
  const waits = !isThrough(player, ancestor) || maySweep(player, ancestorGroup(ancestor));
  // An awake ancestor counts as bought even when no tablet is in the bag, so he can't be sold
  // again.
  return {
    grade: hall(player).grades[ancestor] ?? 0,
    isBuy: isAwake(player, ancestor) || held(player, tabletOf(ancestor)) > 0,
    isAtc: isAwake(player, ancestor) && waits,
    custom: passedIn(player, ancestor),
  };
}

/** One trial less may open the sweep of a whole group, so that all are told. */
function tell(player: Player): void {
  const all = partsOf(ancestors).map((ancestor) => [ancestor, infoOf(player, ancestor)]);
  player.send(Tell.knightInfoUpdate, { ancestors: Object.fromEntries(all) });
}

const book = growthBook(ancestors, {
  state: recordOf,
  // Merges the new grades into the old ones, then tells. The order matters, as `tell` reads them
  // back from the record.
  write(player, grades) {
    Object.assign(hall(player).grades, grades);
    tell(player);
  },
});

// Trials

const nextOf = (player: Player, ancestor: number) => guardOf(ancestor, passedIn(player, ancestor) + 1);

const refusalOf = (player: Player, ancestor: number): TextKey | undefined =>
  isAwake(player, ancestor) && nextOf(player, ancestor) ? undefined : 'campaign71';

/**
 * Checks nothing itself. Callers must have made sure that he is awake and has a trial left, or the
 * count would run past the last one.
 */
function pass(player: Player, ancestor: number): void {
  const { passed } = hall(player);
  passed[ancestor] = passedIn(player, ancestor) + 1;
  tell(player);
  deed(player, Deed.BOSS);
}

/** Wins the next trial at once, unless the player is fighting for it. */
function duel(player: Player, ancestor: number): void {
  // Taken before `pass`, which moves the count on to the trial after it.
  const next = nextOf(player, ancestor);
  // A fight on the map ends in `pass` as well, so a duel during it could count for two trials.
  const isThere = roomOf(player)?.map.type === ANCESTOR_MAP;
  // Without a next guard the power is 0 and this is true for anybody; `refusalOf` catches that
  // case.
  const isStronger = (attributesOf(player).cap ?? 0) >= SUPERIOR * powerOf(next);
  if (isThere || refusalOf(player, ancestor) || !isStronger) {
    player.notice('campaign71');
    return;
  }
  give(player, prizeOf(trialPrize(next)));
  pass(player, ancestor);
}

function sweep(player: Player, side: number): void {
  const group = side === 2 ? 2 : 1;
  if (!maySweep(player, group)) {
    player.notice('campaign71');
    return;
  }
  // One prize for each ancestor who is through, not one for the group. The first five of a side
  // bring 4 + 6 + 8 + 10 + 12 = 40 of each kind.
  const prizes = throughIn(player, group).flatMap((ancestor) => prizeOf(sweepPrize(ancestor)));
  // Noted before `tell`, or the client would hear that the sweep still waits.
  hall(player).swept.push(group);
  give(player, prizes, { show: true });
  tell(player);
}

const ancestorAt = (mapId: number): number => {
  const guards = Object.values(templates.ancestorcollectionboss ?? {});
  // All ten guards of an ancestor have the same `mapid`, so the first one found will do.
  const ancestor = guards.find(({ mapid }) => mapid === mapId)?.sonType;
  if (!ancestor) throw new BadRequest('nobody tests anybody there');
  return ancestor;
};

export default defineWorld({
  joins: book.requests,
  requests: {
    [Ask.sendAncestorInfo]: (player, op, what) => {
      if (whole(op) === TrialOp.SWEEP) sweep(player, whole(what, 1, 2));
      else if (op === TrialOp.DUEL) duel(player, whole(what, 1));
      else throw new BadRequest('ancestors know nothing of that');
    },
  },
  rooms: {
    [ANCESTOR_MAP]: {
      refusal: (player, { mapId }) => refusalOf(player, ancestorAt(mapId)),
      // `refusal` lets in only those with a trial left, which is what the `!` relies on. With
      // three trials passed, the second ancestor's foe is made for chapter 64 + 2 * 3 = 70.
      foes: (player, { mapId }) => {
        const ancestor = ancestorAt(mapId);
        return [foeOf(nextOf(player, ancestor)!, madeFor(ancestor, passedIn(player, ancestor) + 1))];
      },
      // Looks up the next trial anew, so it has to be asked before `won` raises the count.
      reward: (player, { mapId }) => prizeOf(trialPrize(nextOf(player, ancestorAt(mapId)))),
      won: (player, { mapId }) => pass(player, ancestorAt(mapId)),
    },
  },
  sales: {
    [ChargeSubject.ANCESTOR]: {
      name: 'Ancestor',
      // No price means no sale: for an unknown ancestor, and for one who is awake or whose tablet
      // is held. Missing stars don't hinder it.
      price(player, id) {
        const ancestor = Number(id);
        const template = partsOf(ancestors).includes(ancestor) ? templateOf(ancestors, ancestor) : undefined;
        return infoOf(player, ancestor).isBuy ? undefined : Number(template?.p4) || undefined;
      },
      deliver(player, id) {
        give(player, String(templateOf(ancestors, Number(id))?.p5), { show: true });
        tell(player);
      },
    },
  },
  attributes: book.attributes,
  login: { counters: tell },
  // Frees both groups for another sweep; telling at once brings the dots back.
  newDay(player) {
    hall(player).swept = [];
    tell(player);
  },
  starts: {
    /** `ancestors:5` wakes so many of each side, who have no trial left. */
    ancestors(player, text) {
      // The remainder gives the place in a side of six, so `ancestors:5` wakes 1 to 5 and 7 to 11.
      const count = whole(Number(text), 1, 6);
      for (const ancestor of partsOf(ancestors))
        if ((ancestor - 1) % 6 < count)
          Object.assign(hall(player), {
            grades: { ...hall(player).grades, [ancestor]: 1 },
            passed: { ...hall(player).passed, [ancestor]: stagesOfAll() },
          });
    },
  },
  // Gives a player what his chapter would have brought. At chapter 60 the Ploughman (40 + 10) is
  // awake and has passed five trials, as the sixth would need 50 + 10 < 60. Stars and tablets
  // aren't asked for.
  grown(player) {
    const { chapter } = role(player);
    for (const [index, { from }] of tabletTrail.entries()) {
      // Holds because `tabletTrail` keeps the order of `sonType`.
      const ancestor = index + 1;
      if (from + LATER > chapter) continue;
      hall(player).grades[ancestor] = 1;
      while (
        !isThrough(player, ancestor) &&
        madeFor(ancestor, passedIn(player, ancestor) + 1) + LATER < chapter
      )
        hall(player).passed[ancestor] = passedIn(player, ancestor) + 1;
    }
  },
  drops: risingDrops(tabletTrail, { boss: 8 }),
});
