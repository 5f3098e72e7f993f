import type { ItemTemp } from '../tables/templates.ts';

const GOODS_FROM = 100_000_000;

/** How many of its contents the player may choose; 0 for boxes that give all of them. Keys are named in the same field. */
export function choicesOf({ p2 }: Pick<ItemTemp, 'p2'>): number {
  const value = Number(p2) || 0;
  return value < GOODS_FROM ? value : 0;
}

/** The goods that open a box, one for each; 0 when none are needed. */
export function keyOf({ p2 }: Pick<ItemTemp, 'p2'>): number {
  const value = Number(p2) || 0;
  return value < GOODS_FROM ? 0 : value;
}

/** Money that opening a box takes; nothing for boxes that ask for something else. */
export function priceOf({ p3, p4 }: Pick<ItemTemp, 'p3' | 'p4'>): { tid: number; count: number } | undefined {
  const [tid, count] = [Number(p3) || 0, Number(p4) || 0];
  return tid >= GOODS_FROM && count ? { tid, count } : undefined;
}
