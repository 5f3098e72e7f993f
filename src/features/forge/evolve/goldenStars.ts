import { turnOf } from '#core/gates/standing';
import { type Amount, amountsOf } from '#core/goods/enough';
import type { ItemTemp } from '#core/tables/templates';

const PLAIN = 6;
const GOLDEN = 11;

const slotOf = (tid: number) => Math.floor(tid / 100_000);

/** Whether a piece can be offered for a golden one: heroic gear for the first star, golden pieces one star lower later. */
export function isOffer(piece: ItemTemp, target: ItemTemp): boolean {
  const { star = 0 } = target;
  const isOfKind = star > 1 ? piece.qua === GOLDEN && piece.star === star - 1 : piece.qua === PLAIN;
  const isOfTurn = turnOf(piece.step ?? 0) === turnOf(target.step ?? 0);
  return isOfKind && isOfTurn && slotOf(piece.tid) === slotOf(target.tid);
}

/** What a golden piece takes besides the pieces offered. */
export const extraFor = ({ p4, p5 }: Partial<ItemTemp>): Amount[] =>
  amountsOf(p4 ? { tid: Number(p4), count: Number(p5) || 1 } : undefined);
