import { GoodsTemplate } from '#core/data/GoodsTemplate';
import { TemplateManager } from '#core/data/TemplateManager';
import { slotNumber } from '../core/slots.ts';

/** A gem, as client and server know it. */
export interface Gem {
  tid: number;
  count: number;
  /** The place of an inlaid gem: the slot's number times ten, and the hole. */
  p1?: number | string;
}

/** Every slot has four, each for a kind of its own. */
export const HOLES = [1, 2, 3, 4] as const;
/** So many gems merge into one of the next grade. */
export const MERGED = 2;

const FIRST_KIND = 4000;

export const kindFor = (hole: number): number => FIRST_KIND + hole;
export const placeOf = (slot: number, hole: number): number => slotNumber(slot) * 10 + hole;

/** What merging makes of a gem; 0 at the top. */
export const mergedGem = (tid: number): number => Number(TemplateManager.getGoodsTempsById(tid)?.p3) || 0;

/** The gem in a hole of a slot. */
export function gemIn<One extends Gem>(inlaid: readonly One[], slot: number, hole: number): One | undefined {
  return inlaid.find(({ p1 }) => Number(p1) === placeOf(slot, hole));
}

/** The best gem for a hole, if it beats the one that is there. */
export function betterGem<One extends Gem>(
  held: readonly One[],
  inlaid: readonly Gem[],
  slot: number,
  hole: number,
): One | undefined {
  const own = GoodsTemplate.goodsGrade(gemIn(inlaid, slot, hole)?.tid ?? 0);
  return held
    .filter(({ tid, count }) => count > 0 && GoodsTemplate.sonType(tid) === kindFor(hole))
    .filter(({ tid }) => GoodsTemplate.goodsGrade(tid) > own)
    .sort((a, b) => b.tid - a.tid)[0];
}

/** Whether there are enough of a gem to merge, beside one that is inlaid. */
export function canMerge({ tid, p1 }: Gem, held: (tid: number) => number): boolean {
  return mergedGem(tid) > 0 && held(tid) >= (Number(p1) > 0 ? MERGED - 1 : MERGED);
}
