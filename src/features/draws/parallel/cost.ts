import type { FunnyVo } from '#activities/FunnyVo';
import type { Amount } from '#core/goods/enough';

/** What one draw costs, and what ten do: goods and counts follow each other in `p4`. */
export function costOf({ p4 }: Pick<FunnyVo, 'p4'>): [one: Amount, ten: Amount] {
  const [tid = 0, count = 0, tenTid = tid, tenCount = 0] = String(p4 ?? '')
    .split(',')
    .map(Number);
  return [
    { tid, count },
    { tid: tenTid, count: tenCount },
  ];
}
