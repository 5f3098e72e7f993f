/*
 * Carries out what players ask for their gems on the server: setting, removing and merging them. A
 * request is first tied to a slot, a hole and a gem, then goes to one of the helpers, which move
 * stacks between the main bag and the gem bag. Afterwards the gems' power is summed anew and the
 * attributes are sent. The same helpers dress grown players, and the world definition also adds
 * the gems' drops, their goal and a gift for a lesson.
 */
import { Bag } from '#core/goods/bags';
import { addAttributes } from '#core/growth/attributes';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Measure } from '#core/tasks/deeds';
import { GoalType } from '#core/tasks/goalTypes';
import { lessonTask } from '#core/tasks/sample/lessons';
import {
  become,
  give,
  goodsTemplate,
  held,
  pay,
  type Stack,
  setInto,
  stacksOf,
  takeOut,
} from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { journey } from '#server/core/journey';
import { role, tellAttributes } from '#server/core/records';
import { templates } from '#server/core/templates';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { GemOp } from '../core/operations.ts';
import { forge, forgeStanding } from '../core/sample/forge.ts';
import { ALL_REACHED, masterBook } from '../core/sample/masterBook.ts';
import { SLOTS } from '../core/slots.ts';
import { betterGem, canMerge, gemIn, HOLES, kindFor, MERGED, mergedGem, placeOf } from './gems.ts';
import { gemGoal } from './goal.ts';
import { GEM_GRADES, gemId } from './sample.ts';

const inlaidGems = (player: Player) => stacksOf(player, Bag.GEMS);
const spareGems = (player: Player) =>
  stacksOf(player, Bag.MAIN).filter(({ tid }) => HOLES.some((hole) => kindFor(hole) === kindOf(tid)));
/**
 * Cuts the grade off the id: 400200012 gives 4002, which is what kindFor answers for hole 2.
 */
const kindOf = (tid: number) => Math.floor(tid / 100_000);

function gemAttributes(player: Player): Record<string, number> {
  // The power has to start at 0, since adding to a missing entry would give NaN.
  const sum: Record<string, number> = { cap: 0 };
  for (const { tid } of inlaidGems(player)) {
    const { p1 = 0, p2 = 0, p4 = 0 } = goodsTemplate(tid) ?? {};
    sum.cap += Number(p2);
    for (const id of [p1, p4]) addAttributes(sum, templates.attrtemp?.[id]);
  }
  return sum;
}

function inlay(player: Player, slot: number, hole: number, tid: number): void {
  // The hole takes only its own kind, and the gem must be held. Otherwise nothing changes.
  if (kindOf(tid) !== kindFor(hole) || !held(player, tid)) return;
  const before = gemIn(inlaidGems(player), slot, hole);
  // Setting the same gem again would only swap it for its twin, and would count as a deed.
  if (before?.tid === tid) return;
  // The old gem leaves first, so that two gems never share one p1, by which gemIn finds them.
  if (before) takeOut(player, before);
  if (setInto(player, tid, Bag.GEMS, { p1: placeOf(slot, hole) })) deed(player, Deed.GEM);
}

function inlayBest(player: Player, slot: number): void {
  for (const hole of HOLES) {
    // Both lists are read again for each hole, because the inlay before it has changed them.
    const better = betterGem(spareGems(player), inlaidGems(player), slot, hole);
    if (better) inlay(player, slot, hole, better.tid);
  }
}

/** Merges two gems of the bag, or the one in a hole with its like. Answers whether there were enough. */
function merge(player: Player, tid: number, inlaid?: Stack): boolean {
  // A gem from the bag is checked without a p1 and so needs two held. An inlaid one counts as half
  // of the pair and needs just one more.
  if (!canMerge(inlaid ?? { tid, count: 1 }, (gem) => held(player, gem))) return false;
  pay(player, { tid, count: inlaid ? MERGED - 1 : MERGED });
  if (inlaid) become(player, inlaid, mergedGem(tid));
  else give(player, { tid: mergedGem(tid), count: 1 });
  return true;
}

/** Merges all of a gem that lie in the bag. */
function mergePairs(player: Player, tid: number): boolean {
  // Seven held gems make three of the next grade: six are paid and one stays.
  const [next, made] = [mergedGem(tid), Math.floor(held(player, tid) / MERGED)];
  // Paying comes last in the condition, so a gem of the top grade or a lone one costs nothing.
  if (!next || !made || !pay(player, { tid, count: made * MERGED })) return false;
  give(player, { tid: next, count: made });
  return true;
}

/** Merges a gem and all of its like, then what they became, as far as they go. A gem in a hole comes first. */
function mergeUp(player: Player, first: number, inlaid?: Stack): void {
  // With grade 1 in the hole and three more in the bag, one lifts the inlaid gem to grade 2 and
  // the other two make a spare grade 2. The next round uses that spare to reach grade 3, and then
  // nothing is left. The same stack goes into every round and merge reads its tid, so become has
  // to update that very object.
  let hasRisen = true;
  for (let tid = first; hasRisen; tid = mergedGem(tid)) {
    const rises = !!inlaid && merge(player, tid, inlaid);
    const hasMore = mergePairs(player, tid);
    // With an inlaid gem the climb ends when that gem can't rise, even if pairs in the bag have
    // just merged. At the top grade both ways answer false, which ends the loop.
    hasRisen = inlaid ? rises : hasMore;
  }
}

function mergeAll(player: Player): void {
  for (const hole of HOLES) {
    // Grades go upwards so that new gems merge again in the same pass: four of grade 1 become two
    // of grade 2, then one of grade 3. The top grade is left out, having nothing to become.
    for (let grade = 1; grade < GEM_GRADES; grade++) mergePairs(player, gemId(hole, grade));
  }
}

/**
 * Grade 1 drops from GEM_CH to chapter 40, grade 2 from 41 to 80, and so on. Grade 8 starts at 281
 * and has no end.
 */
const CHAPTERS_A_GRADE = 40;
const MASTER = 2;

/** The gems of a grade, and the chapters whose foes leave them. */
const drops = Array.from({ length: 8 }, (_, index) => ({
  goods: HOLES.map((kind) => gemId(kind, index + 1)),
  from: index ? index * CHAPTERS_A_GRADE + 1 : StaticData.GEM_CH,
  ...(index < 7 && { to: (index + 1) * CHAPTERS_A_GRADE }),
  road: 3,
  boss: 100,
}));

export default defineWorld({
  requests: {
    [Outgoing.StoreMsgProxy.message31016]: (player, op, number, place, gem) => {
      // Hole 0 stands for a gem in the bag. Merging then goes by the tid alone, while setting a
      // single gem needs a real hole.
      const [slot, hole, tid] = [
        2000 + whole(number, 0, SLOTS.length),
        whole(place, 0, HOLES.length),
        whole(gem),
      ];
      const inlaid = gemIn(inlaidGems(player), slot, hole);
      if (role(player).chapter < StaticData.GEM_CH) return;
      // Another gem may have come into the hole since the player asked.
      const isMeant = hole ? inlaid?.tid === tid : HOLES.some((one) => kindFor(one) === kindOf(tid));
      if (op === GemOp.INLAY && hole && SLOTS.includes(slot)) inlay(player, slot, hole, tid);
      if (op === GemOp.REMOVE && inlaid && isMeant) takeOut(player, inlaid);
      if (op === GemOp.INLAY_ALL) inlayBest(player, slot);
      if (op === GemOp.MERGE_ALL) mergeAll(player);
      if (op === GemOp.MERGE && isMeant) merge(player, tid, inlaid);
      if (op === GemOp.MERGE_UP && isMeant) mergeUp(player, tid, inlaid);
      // Summed after the operation, so that the stored power matches the gems now in place.
      forge.change(player, { gemCap: gemAttributes(player).cap });
      tellAttributes(player);
    },
  },

  attributes: gemAttributes,
  measures: { [Measure.GEMS]: (player) => forgeStanding(player).gemGrades },
  goalDays: { [GoalType.GEMS]: gemGoal },
  drops,

  claimed: {
    // Whoever is to set a gem next gets a better one for the slot that the forge shows first.
    turnup: (player, { tid }) => {
      // Answers only the claim of the task just before the gem lesson.
      if (tid !== lessonTask.gems - 1) return;
      const [hole] = HOLES;
      // The last three digits hold the grade: 400100005 gives 5, so the gift is of grade 6. An
      // empty hole gives 0 and a gift of grade 1.
      const grade = (gemIn(inlaidGems(player), SLOTS[0], hole)?.tid ?? 0) % 1000;
      give(player, { tid: gemId(hole, Math.min(grade + 1, GEM_GRADES)), count: 1 });
    },
  },

  grown: (player) => {
    if (role(player).chapter < StaticData.GEM_CH) return;
    // A journey of 0.5 gives grade 6. Holes 1 to 4 then get grades 5, 4, 6 and 5, so that the gems
    // aren't all alike.
    const grade = Math.max(1, Math.round(12 * journey(player)));
    for (const slot of SLOTS) {
      for (const hole of HOLES) {
        give(player, { tid: gemId(hole, Math.max(1, grade - (hole % 3))), count: 1 });
      }
      // Runs once the slot's four gems are in the bag, since it sets only what is held.
      inlayBest(player, slot);
    }
    forge.change(player, { gemCap: gemAttributes(player).cap });
    masterBook.grown(player, [MASTER], ALL_REACHED);
  },
});
