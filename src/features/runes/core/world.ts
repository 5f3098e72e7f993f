/*
 * Wires runes into the server's world: requests, attributes, login, starting bags and drops lead
 * to functions of the rune book, and this module keeps no state of its own. Ids and numbers from a
 * request pass through whole or idsOf before the rune book sees them. FROM ties chapters to
 * qualities for both the drops and the runes that a grown player wears, so a change there moves
 * both.
 */
import { Bag } from '#core/goods/bags';
import { CHIP, goldFormOf } from '#core/goods/runes';
import { seededRandom } from '#core/seededRandom';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { TextKey } from '#core/text/TextTable';
import { give, stacksOf } from '#server/core/bag';
import { eagerShare } from '#server/core/journey';
import { role, tellAttributes } from '#server/core/records';
import { risingDrops } from '#server/core/roadDrops';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { Lock } from './runes.ts';
import {
  addStars,
  bornRune,
  compose,
  inlay,
  keptRunes,
  lock,
  openSlots,
  raiseTo,
  runeAttributes,
  runes,
  strengthen,
  synthesise,
  tellRunes,
} from './sample/runeBook.ts';
import { KIND_COUNT, QUALITIES, runeId } from './sample/runes.ts';
import { GOLD_SLOTS, openedBy, slotChapter } from './slots.ts';

const { RuneMsgProxy: Ask } = Outgoing;

const RUNE = 7;
/** The chapters whose foes begin to leave runes of a quality, the lowest first. */
const FROM = [slotChapter(1), 14, 40, 90, 170];
const DUST_FROM = 30;

/** So many materials a request may name. */
const MOST_IDS = 200;

/**
 * Anything but an array counts as no ids. The cut comes before the conversion, so a longer list
 * costs no more than 200 calls of whole.
 */
function idsOf(value: unknown): number[] {
  return (Array.isArray(value) ? value : []).slice(0, MOST_IDS).map((id) => whole(id));
}

/** Does what a player asks for, all of it or nothing. The client waits for an answer in any case. */
const answer =
  (act: (player: Player, ...values: unknown[]) => boolean, refusal: TextKey) =>
  (player: Player, ...values: unknown[]): void => {
    if (!act(player, ...values)) player.notice(refusal);
  };

/**
 * FROM and QUALITIES share their order: chapter 45 has passed 2, 14 and 40, so the index is 2 and
 * the quality 4. Below chapter 2 the index is -1 and the result undefined, which grown never uses,
 * as no slot is open then.
 */
const bestQuality = (chapter: number): number => QUALITIES[FROM.findLastIndex((from) => from <= chapter)];

/**
 * The rune has to be in the bag first, because raising and inlaying need the stack and its id, and
 * give is only told the tid. Of several stacks with that tid the last is taken; if there is none,
 * the slot is left alone.
 */
function wearRune(player: Player, tid: number, slot: number, share: number): void {
  give(player, { tid, count: 1 });
  const rune = stacksOf(player, Bag.MAIN).findLast((stack) => stack.tid === tid);
  if (!rune) return;
  raiseTo(player, rune, share);
  inlay(player, rune.id, slot);
}

/**
 * Slot n gets kind n, which works because the wheel has as many normal slots as there are kinds.
 * Chapter 16 has opened five, so kinds 1 to 5 go in at quality 3. The gold slots are counted after
 * the normal runes are in; they begin at kind 1 again, with a third of the share.
 */
function grown(player: Player): void {
  const { chapter } = role(player);
  const share = eagerShare(player);
  const quality = bestQuality(chapter);
  for (let slot = 1; slot <= openedBy(chapter); slot++) wearRune(player, runeId(slot, quality), slot, share);
  if (chapter < DUST_FROM) return;
  for (const [place, slot] of GOLD_SLOTS.slice(0, runes(player).gold).entries())
    wearRune(player, goldFormOf(runeId(place + 1, quality)), slot, share / 3);
}

/** A bag with so many runes of all kinds and qualities, and what they are raised with. */
function fillBag(player: Player, count: number): void {
  // Seeded with the count, so the same count rolls the same runes.
  const rolls = seededRandom(count);
  // Kinds take turns, qualities are rolled, and each sixth rune is golden: 60 runes have ten
  // golden ones.
  const tids = Array.from({ length: count }, (_, index) => {
    const tid = runeId(1 + (index % KIND_COUNT), QUALITIES[rolls.index(QUALITIES.length)]);
    return index % 6 === 5 ? goldFormOf(tid) : tid;
  });
  give(
    player,
    tids.map((tid) => ({ tid, count: 1 })),
  );
  give(player, [
    { tid: CHIP, count: 12 },
    { tid: StaticData.TID_GOODS_17, count: 20 },
  ]);
  // The index counts all stacks in the bag, not only runes, and a rune owned before is raised as
  // well if its tid matches. A roll is drawn only for a rune that is raised.
  for (const [index, rune] of stacksOf(player, Bag.MAIN).entries())
    if (index % 4 === 0 && tids.includes(rune.tid)) raiseTo(player, rune, rolls.roll());
}

export default defineWorld({
  requests: {
    [Ask.sendSynthesis]: answer(
      (player, _, quality, count) => synthesise(player, whole(quality), whole(count, 1)),
      'public015',
    ),
    [Ask.sendInlayRune]: answer((player, _, id, slot) => inlay(player, whole(id), whole(slot)), 'rune079'),
    [Ask.sendUpstar]: answer(
      (player, _place, id, _, ids) => addStars(player, whole(id), idsOf(ids)),
      'rune093',
    ),
    [Ask.sendUpGrade]: answer(
      (player, _place, id, _, ids) => strengthen(player, whole(id), idsOf(ids)),
      'rune093',
    ),
    // Locking and unlocking go without answer, so no refusal text is set for them here.
    [Ask.sendBind]: (player, _place, _1, _2, ids) => lock(player, idsOf(ids), Lock.ON),
    [Ask.sendUnlocked]: (player, _place, _1, _2, ids) => lock(player, idsOf(ids), Lock.OFF),
    [Ask.composeGoleRune]: answer(
      (player, _place, first, second) => compose(player, whole(first), whole(second)),
      'rune093',
    ),
  },
  born: { [RUNE]: bornRune },
  kept: keptRunes,
  login: { counters: tellRunes },
  deeds: openSlots,
  attributes: runeAttributes,
  grown,
  starts: {
    /** `runes:60` puts so many into the bag. */
    runes: (player, count) => {
      fillBag(player, whole(Number(count), 0, 150));
      tellAttributes(player);
    },
  },
  drops: [
    ...risingDrops(
      QUALITIES.flatMap((quality, place) =>
        Array.from({ length: KIND_COUNT }, (_, index) => ({
          tid: runeId(index + 1, quality),
          from: FROM[place],
        })),
      ),
      { road: 5, boss: 100 },
    ),
    { goods: [CHIP], from: FROM[0] + 1, road: 3, boss: 50 },
    { goods: [StaticData.TID_GOODS_17], from: DUST_FROM, road: 0.3, boss: 15 },
  ],
});
