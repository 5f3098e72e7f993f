import { Bag } from '#core/goods/bags';
import { seededRandom } from '#core/seededRandom';
import { MasterType } from '#core/tables/MasterType';
import { give, rewrite, type Stack, stackIn, stacksOf } from '#server/core/bag';
import { journey } from '#server/core/journey';
import { role, tellAttributes } from '#server/core/records';
import type { Player } from '#server/Player';
import { CRYSTAL, FINISHED } from '../crystals.ts';
import { isAwake, soulTemplate, yearLimit } from '../souls.ts';
import { ageOf, crystalId, PLACES, placeOf, SOUL_CHAPTER } from './crystals.ts';
import { crystalOf } from './gives.ts';
import { fuse, SOULS, tellSouls } from './soulBook.ts';
import { recordOf, souls, wornBy } from './soulBooks.ts';

const masterOf = ({ tid }: Pick<Stack, 'tid'>) => Math.floor(tid / 100_000_000);
const isCrystal = (stack: Stack) => [CRYSTAL, FINISHED].includes(masterOf(stack));

/** The age that finished crystals count for. */
const COMPLETE = 100_000;

/** Each crystal is as old as luck will have it. */
export function bornCrystal(player: Player, tid: number): Partial<Stack> {
  const rolls = seededRandom(souls(player).seed || player.id);
  const [least, most] = (masterOf({ tid }) === CRYSTAL && ageOf(tid)?.years) || [COMPLETE, COMPLETE];
  const year = Math.round(least * (most / least) ** rolls.roll());
  souls(player).seed = rolls.seed;
  return aged(tid, year);
}

function aged(tid: number, year: number): Partial<Stack> {
  return { subType: placeOf(tid), year, step: 0, fight: crystalOf({ tid, year }).p1 ?? 0 };
}

/** Puts crystals of the bag onto a soul. Those that were there come back. Answers whether any could be worn. */
export function wear(player: Player, soul: number, ids: readonly number[]): boolean {
  if (!isAwake(recordOf(player), soul)) return false;
  const chosen = new Map<number, Stack>();
  for (const id of ids) {
    const crystal = stackIn(player, Bag.MAIN, id);
    const fits =
      crystal &&
      isCrystal(crystal) &&
      !souls(player).locked.includes(id) &&
      (masterOf(crystal) === FINISHED || (crystal.year ?? 0) <= yearLimit(soul));
    if (fits) chosen.set(crystal.subType ?? 0, crystal);
  }
  if (!chosen.size) return false;
  const before = wornBy(player, soul).filter(({ subType = 0 }) => chosen.has(subType));
  rewrite(player, before, { soul: 0, btype: Bag.MAIN });
  rewrite(player, [...chosen.values()], { soul, btype: Bag.SOUL_CRYSTALS });
  tellSouls(player);
  tellAttributes(player);
  return true;
}

export function lock(player: Player, id: number, locked: boolean): void {
  const record = souls(player);
  const mayLock = locked && stacksOf(player, Bag.MAIN).some((stack) => stack.id === id && isCrystal(stack));
  const held = new Set(stacksOf(player).map((stack) => stack.id));
  const others = record.locked.filter((other) => other !== id && held.has(other));
  record.locked = mayLock ? [...others, id] : others;
  tellSouls(player);
}

/** Cores that bosses leave, one in so many chapters. */
const CORES_A_CHAPTER = 0.5;
const FIRST_CORES = 3;

/** Gives a role that starts further on the rings that players have fused by then, and one to wear. */
export function grownCrystals(player: Player): void {
  const { chapter } = role(player);
  if (chapter <= SOUL_CHAPTER) return;
  let cores = FIRST_CORES + (chapter - SOUL_CHAPTER) * CORES_A_CHAPTER;
  for (const soul of SOULS) {
    if (!isAwake(recordOf(player), soul)) break;
    const price = Number(soulTemplate(MasterType.SOUL, soul)?.p4);
    if (cores >= price) {
      dress(player, soul);
      fuse(player, soul);
      cores -= price;
    }
    dress(player, soul);
  }
}

function dress(player: Player, soul: number): void {
  // From a year on to as old as there are, and never older than the soul can bear.
  const year = Math.min(Math.round(100 * 1000 ** journey(player)), yearLimit(soul));
  const age = Math.min(Math.floor(Math.log10(year)), 5);
  for (const place of PLACES) {
    const tid = crystalId(place, age);
    give(player, { tid, count: 1 });
    const crystal = stacksOf(player, Bag.MAIN).findLast((stack) => stack.tid === tid);
    if (crystal) rewrite(player, [crystal], { ...aged(tid, year), soul, btype: Bag.SOUL_CRYSTALS });
  }
}
