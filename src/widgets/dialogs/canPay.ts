import { type Cost, shortOf } from '#core/goods/enough';
import { OutputAlert } from './OutputAlert.ts';

/** Whether bag and purse hold a cost. If not, the player sees where to get what lacks first. */
export function canPay(cost: Cost | undefined, times = 1): boolean {
  const lack = shortOf(cost, times);
  if (lack) OutputAlert.show(lack.tid, lack.count);
  return !lack;
}
