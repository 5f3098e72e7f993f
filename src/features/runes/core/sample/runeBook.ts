/*
 * Carries out at the server what players do with runes: setting them into slots, feeding, locking,
 * composing and synthesising them. An action looks up stacks by id, refuses before anything has
 * changed, and then alters the bag and writes the new fields together with the new power. When a
 * rune in a slot was touched, `changed` sends the slots and then the attributes. Results come from
 * the same functions in `outcomes.ts` that foretell them, and chance comes from a seed kept for
 * each player.
 */
import { getCap } from '#core/data/fightingPower';
import { Bag } from '#core/goods/bags';
import { isGoldRune } from '#core/goods/runes';
import { addAttributes } from '#core/growth/attributes';
import { seededRandom } from '#core/seededRandom';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { getRuneGradeByExp, getTotalExp, runeAttrs, runeRandomAttrs } from '#scene/formulas/runes';
import { discard, give, goodsTemplate, move, pay, rewrite, type Stack, stacksOf } from '#server/core/bag';
import { role, tellAttributes } from '#server/core/records';
import { templates } from '#server/core/templates';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { composed, fed, mixed, mixedFactor, starred } from '../outcomes.ts';
import {
  appendedAt,
  appendedIds,
  experienceOf,
  gradeCap,
  gradeOf,
  isChip,
  isLocked,
  kindOf,
  Lock,
  MOST_MATERIALS,
  type Rune,
  randomAttributes,
  starsOf,
  templateOf,
  writeRandom,
} from '../runes.ts';
import { GOLD_SLOTS, goldSlotGrades, isGoldSlot, NORMAL_SLOTS, openedBy } from '../slots.ts';
import { MOST_SYNTHESES, synthesisOf } from '../synthesis.ts';
import {
  appendedCount,
  appendedId,
  EXTRA_COUNT,
  KIND_COUNT,
  randomCount,
  randomId,
  runeId,
} from './runes.ts';

const { RuneMsgProxy: Tell } = Incoming;

const RUNE = 7;
/** How good an attribute is that a rune has by luck from the beginning. */
const BORN_GRADES = 3;

export const runes = slice('runes', () => ({
  /** What the slots hold, by the ids of the runes. */
  slots: {} as Record<number, number>,
  /** How many slots of the wheel the player knows of. */
  told: 0,
  /** How many gold slots are open. They never close again. */
  gold: 0,
  seed: 0,
}));

type RuneStack = Stack & Rune;

/**
 * The result is a copy with the quality added, 0 if the tid has no template. Bag calls and
 * identity checks take the stack itself, not this copy.
 */
const asRune = (stack: Stack): RuneStack => ({ ...stack, quality: goodsTemplate(stack.tid)?.qua ?? 0 });
/**
 * Tids from 700,000,000 to 799,999,999 pass. Chips aren't excluded here, which is why `runeOf`
 * tests for them separately.
 */
const isRune = ({ tid }: Stack): boolean => Math.floor(tid / 100_000_000) === RUNE;

/** A player's rune, wherever it lies. */
function runeOf(player: Player, id: number): Stack | undefined {
  // Searches without naming a bag, so it finds runes in slots as well. Chips give undefined, which
  // keeps them from being set, locked, fed or composed.
  return stacksOf(player).find((stack) => stack.id === id && isRune(stack) && !isChip(stack));
}

/** What the player rolls next. */
function withLuck<T>(player: Player, act: (rolls: ReturnType<typeof seededRandom>) => T): T {
  // A seed of 0 means that nothing was rolled yet, and the player's id starts the sequence.
  // Storing the seed afterwards lets the next call go on from there. `act` mustn't call `withLuck`
  // itself: the inner call would repeat the same rolls, and its progress would be overwritten.
  const rolls = seededRandom(runes(player).seed || player.id);
  const result = act(rolls);
  runes(player).seed = rolls.seed;
  return result;
}

// What runes give

function attributesOfRune(stack: Stack): Record<string, number> {
  const rune = asRune(stack);
  const sum: Record<string, number> = {};
  const find = (id: number) => templates.attrtemp?.[id];
  // Numbers of the template grow with grade, quality and stars; other values pass unchanged.
  const grown = Object.entries(find(templateOf(rune).attributes) ?? {}).map(([name, value]) => [
    name,
    typeof value === 'number' ? runeAttrs(gradeOf(rune), rune.quality, value, starsOf(rune)) : value,
  ]);
  addAttributes(sum, Object.fromEntries(grown));
  // Just the opened ones count: at grade 45 these are the first floor(45 / 20) = 2 ids.
  for (const id of appendedIds(rune).slice(0, appendedAt(gradeOf(rune)))) addAttributes(sum, find(id));
  for (const { attr, grade } of randomAttributes(rune)) {
    // Attributes by luck grow with their own grade, not with that of the rune. The formula gives
    // text, hence the parsing, and a missing result counts as 0.
    const lucky = Object.entries(find(attr) ?? {}).map(([name, value]) => [
      name,
      typeof value === 'number' ? Number.parseFloat(runeRandomAttrs(grade, value, attr) ?? '0') : value,
    ]);
    addAttributes(sum, Object.fromEntries(lucky));
  }
  return sum;
}

/** A rune's own power goes with every change. */
const withPower = (stack: Stack, fields: Partial<Stack>): Partial<Stack> => ({
  ...fields,
  p7: getCap(attributesOfRune(Object.assign({ ...stack }, fields))),
});

/**
 * Sums up the runes in slots. The power is read from the stored `p7` and not worked out again, so
 * a change of a rune's attributes has to go through `withPower`.
 */
export function runeAttributes(player: Player): Record<string, number> {
  const sum: Record<string, number> = { cap: 0 };
  for (const rune of stacksOf(player, Bag.RUNES)) {
    addAttributes(sum, attributesOfRune(rune));
    sum.cap += Number(rune.p7) || 0;
  }
  return sum;
}

/** What a new rune comes with. */
export function bornRune(player: Player, tid: number): Partial<Stack> {
  if (isChip({ tid })) return {};
  const quality = goodsTemplate(tid)?.qua ?? 0;
  // Qualities above 6 take their appended attributes from those of 6, while the counts still
  // follow the real quality.
  const normal = Math.min(quality, 6);
  return withLuck(player, (rolls) => {
    const extras = Array.from({ length: EXTRA_COUNT }, (_, extra) => extra);
    // Takes the drawn number out of the list, so a rune gets no attribute twice. `randomCount`
    // mustn't exceed `EXTRA_COUNT`, or the list would run out.
    const pick = () => extras.splice(rolls.index(extras.length), 1)[0];
    const lucky = Array.from({ length: randomCount(quality) }, () => ({
      attr: randomId(pick()),
      grade: 1 + rolls.index(BORN_GRADES),
    }));
    const appended = Array.from({ length: appendedCount(quality) }, (_, place) =>
      appendedId(normal, place, rolls.index(EXTRA_COUNT)),
    );
    const born = {
      p1: templateOf({ tid }).stars,
      p2: 0,
      p3: 0,
      p4: Lock.OFF,
      p5: appended.join(','),
      p6: writeRandom(lucky),
    };
    // This stack serves just to work out the power from the tid; it isn't put into a bag.
    return withPower({ id: 0, tid, count: 1, btype: Bag.MAIN }, born);
  });
}

// The slots

const kindIn = (player: Player, slot: number): number => {
  // An empty slot has no id, and a rune that is gone isn't found: both give kind 0.
  const rune = runeOf(player, runes(player).slots[slot]);
  return rune ? kindOf(rune) : 0;
};

/**
 * Besides telling, this brings `gold` and `told` up to date, so it has to run after grades or
 * chapters change.
 */
export function tellRunes(player: Player): void {
  const state = runes(player);
  const grades = stacksOf(player, Bag.RUNES).reduce((sum, rune) => sum + gradeOf(asRune(rune)), 0);
  const reached = goldSlotGrades().filter((need) => need <= grades).length;
  // The sum of grades falls when a rune is exchanged for a lesser one; the maximum keeps the slots
  // open.
  state.gold = Math.max(state.gold, reached);
  state.told = openedBy(role(player).chapter);
  const wheel = Array.from({ length: state.told }, (_, index) => index + 1);
  // With three wheel slots and one gold slot open, the list is 1, 2, 3 and the first gold slot.
  // Open but empty slots are sent with kind 0, closed ones are left out.
  const open = [...wheel, ...GOLD_SLOTS.slice(0, state.gold)];
  player.send(Tell.rune, {
    rune: grades,
    po: Object.fromEntries(open.map((slot) => [slot, kindIn(player, slot)])),
    cap: runeAttributes(player).cap,
    mar2: state.gold,
  });
}

/** Chapters open slots. */
export function openSlots(player: Player): void {
  if (openedBy(role(player).chapter) !== runes(player).told) tellRunes(player);
}

/**
 * The slots go first, since `tellRunes` also settles how many gold slots are open.
 */
function changed(player: Player): void {
  tellRunes(player);
  tellAttributes(player);
}

/**
 * Gold slots are numbered on from the normal ones: slot `NORMAL_SLOTS` + 2 is the second and needs
 * `gold` to be at least 2.
 */
const isOpen = (player: Player, slot: number): boolean =>
  isGoldSlot(slot)
    ? slot - NORMAL_SLOTS <= runes(player).gold
    : slot >= 1 && slot <= openedBy(role(player).chapter);

/** Sets a rune of the bag into a slot. The one that was there comes back. */
export function inlay(player: Player, id: number, slot: number): boolean {
  const rune = runeOf(player, id);
  // Only a rune from the main bag can be set, so one that is in a slot can't go straight into
  // another.
  if (rune?.btype !== Bag.MAIN || !isOpen(player, slot)) return false;
  const golden = isGoldRune(asRune(rune));
  const { slots } = runes(player);
  const same = Object.keys(slots)
    .map(Number)
    .find((other) => isGoldSlot(other) === golden && kindIn(player, other) === kindOf(rune));
  // The classes must agree, and a kind may occur once in each class. The same kind in this very
  // slot is fine, as it is being replaced.
  if (golden !== isGoldSlot(slot) || (same && same !== slot)) return false;
  // Has to be read before the next line overwrites the slot, or the old rune couldn't be sent
  // back.
  const before = runeOf(player, slots[slot]);
  slots[slot] = rune.id;
  move(player, [rune, Bag.RUNES], ...(before ? [[before, Bag.MAIN] as const] : []));
  changed(player);
  return true;
}

/** Brings a rune a share of the way that its stars allow, for players who start further on. */
export function raiseTo(player: Player, stack: Stack, share: number): void {
  const rune = asRune(stack);
  if (isChip(rune)) return;
  // Half the way for a gold rune, whose cap is 300, is grade 150. Experience is then set to the
  // total for that grade, so that both agree.
  const grade = Math.round(share * gradeCap(rune));
  rewrite(player, [stack], withPower(stack, { p2: getTotalExp(rune, grade), p3: grade }));
}

// Raising

/** Runes to be eaten: all of them in the bag, none locked, none twice, and not the one that eats. */
function food(player: Player, target: Stack, ids: readonly number[]): Stack[] | undefined {
  const bag = stacksOf(player, Bag.MAIN).filter((stack) => isRune(stack) && !isLocked(asRune(stack)));
  // A repeated id shrinks the set: [5, 5] finds one stack for two ids, and the whole meal is
  // refused. So is one with an unknown or locked rune, or with none at all.
  const found = [...new Set(ids)].flatMap(
    (id) => bag.find((stack) => stack.id === id && stack !== target) ?? [],
  );
  return found.length && found.length === ids.length ? found : undefined;
}

/** Feeds runes to another one, which gains grades. What goes beyond its highest grade is lost. */
export function strengthen(player: Player, id: number, ids: readonly number[]): boolean {
  const target = runeOf(player, id);
  const eaten = target && ids.length <= MOST_MATERIALS && food(player, target, ids);
  if (!eaten) return false;
  const rune = asRune(target);
  const cap = gradeCap(rune);
  // A full rune is refused before its food is discarded.
  if (gradeOf(rune) >= cap) return false;
  const { experience, grade } = fed(rune, eaten.map(asRune));
  // Below the cap, surplus experience stays and counts towards the next grade. At the cap it is
  // cut: if that grade takes 1000 in total, 1200 becomes 1000.
  const kept = grade < cap ? experience : Math.min(experience, getTotalExp(rune, cap));
  discard(player, eaten);
  rewrite(player, [target], withPower(target, { p2: kept, p3: grade }));
  if (target.btype === Bag.RUNES) changed(player);
  return true;
}

/** Feeds a rune with its like, which gives it stars, and what they have learnt. */
export function addStars(player: Player, id: number, ids: readonly number[]): boolean {
  const target = runeOf(player, id);
  const eaten = target && food(player, target, ids);
  // Only runes of exactly the same tid give stars, which also rules out chips.
  if (!target || !eaten?.every(({ tid }) => tid === target.tid)) return false;
  const rune = asRune(target);
  const { mostStars } = templateOf(rune);
  // The `p1` of a gold rune is its factor, so stars can't be added to it.
  if (isGoldRune(rune) || starsOf(rune) >= mostStars) return false;
  // A material brings one star, and one more for each that it gained itself. With a template of 1
  // star, a rune of 2 that eats one of 3 gets 2 + 3 - 1 + 1 = 5, if the template allows so many.
  const p1 = Math.min(starred(rune, eaten.map(asRune)), mostStars);
  // Just the experience that was gained passes over, without the template's own share that
  // `strengthen` counts.
  const learnt = eaten.reduce((sum, one) => sum + experienceOf(asRune(one)), experienceOf(rune));
  // The cap is taken with the new stars, as they may allow higher grades; the grade can't fall.
  // Experience beyond the cap stays in `p2` and can count when more stars follow.
  const p3 = Math.max(gradeOf(rune), Math.min(getRuneGradeByExp(learnt, rune), gradeCap({ ...rune, p1 })));
  discard(player, eaten);
  rewrite(player, [target], withPower(target, { p1, p2: learnt, p3 }));
  if (target.btype === Bag.RUNES) changed(player);
  return true;
}

export function lock(player: Player, ids: readonly number[], state: (typeof Lock)[keyof typeof Lock]): void {
  // Unknown ids and chips are skipped, and the rest still change. The lock has no part in the
  // attributes, so the power can stay.
  const found = ids.flatMap((id) => runeOf(player, id) ?? []);
  if (found.length) rewrite(player, found, { p4: state });
}

/** Runes that the player has locked or raised never leave a full bag for others. */
export function keptRunes(player: Player): number[] {
  // Chips are judged by experience alone, as their `p1` isn't compared with stars.
  const isRaised = (rune: Rune) =>
    experienceOf(rune) > 0 || (!isChip(rune) && starsOf(rune) > templateOf(rune).stars);
  const own = stacksOf(player, Bag.MAIN).filter(isRune).map(asRune);
  return own.filter((rune) => isLocked(rune) || isRaised(rune)).map(({ id }) => id);
}

/** What became of an attribute, as the client reads it. */
const CHANGES = { new: 1, raised: 2, kept: 3 } as const;

/** Makes a gold rune of two. It takes the place of the first one. */
export function compose(player: Player, firstId: number, secondId: number): boolean {
  const [first, second] = [runeOf(player, firstId), runeOf(player, secondId)];
  // The second rune is used up and must lie in the main bag, so no slot is left pointing to it.
  if (!first || first === second || second?.btype !== Bag.MAIN) return false;
  const sides = [asRune(first), asRune(second)] as const;
  // A normal rune would leave its place on the wheel.
  if (first.btype !== Bag.MAIN && !isGoldRune(sides[0])) return false;
  const result = composed(...sides);
  const price = { tid: StaticData.TID_GOODS_17, count: 1 };
  // Payment comes last, so that a refusal for another reason costs nothing.
  if (!result || sides.some(isLocked) || !pay(player, price)) return false;
  const { tid, experience, grade } = result;
  const { factor, attributes } = withLuck(player, (rolls) => {
    // Gold runes with factors 110 and 105 give 112 to 114, one of three values. Two normal runes
    // give exactly 100.
    const [least, most] = mixedFactor(...sides);
    return {
      factor: least + rolls.index(most - least + 1),
      attributes: mixed(...sides).flatMap(({ attr, grade, before, change, success }) => {
        // When luck fails, a raised attribute falls back to the grade it had and is reported as
        // kept; a new one, whose `before` is 0, is dropped.
        if (rolls.chance(success)) return { attr, grade, op: CHANGES[change] };
        return before ? { attr, grade: before, op: CHANGES.kept } : [];
      }),
    };
  });
  discard(player, [second]);
  // `p5` isn't among the fields, so the first rune's appended attributes stay. Its id stays too,
  // and a slot that holds it needs no change.
  const made = { tid, p1: factor, p2: experience, p3: grade, p6: writeRandom(attributes) };
  rewrite(player, [first], withPower(first, made));
  player.send(Tell.runeComposeResult, { changeAttr: attributes, itemId: first.id });
  if (first.btype === Bag.RUNES) changed(player);
  return true;
}

/** Makes runes of a quality out of chips, each of any kind. */
export function synthesise(player: Player, quality: number, count: number): boolean {
  const synthesis = synthesisOf(quality);
  if (!synthesis || count > MOST_SYNTHESES || !pay(player, synthesis.cost, count)) return false;
  // Remembers the stacks themselves, so that after `give` the new runes are those not in the set.
  const before = new Set(stacksOf(player, Bag.MAIN));
  const kinds = withLuck(player, (rolls) => Array.from({ length: count }, () => 1 + rolls.index(KIND_COUNT)));
  give(
    player,
    kinds.map((kind) => ({ tid: runeId(kind, quality), count: 1 })),
  );
  const made = stacksOf(player, Bag.MAIN).filter((stack) => !before.has(stack) && isRune(stack));
  player.send(Tell.runeSynthesis, { runes: made });
  return true;
}
