import { heldCount } from '#core/goods/held';
import type { FunnyVo } from '../FunnyVo.ts';
import { BagStatus } from '../records.ts';

/** How often the player can pay for each exchange, which follows from the bag alone. */
export function settleExchanges({ bagList }: FunnyVo): void {
  for (const bag of bagList) {
    const times = bag.getConditionGoods().map(({ tid, count }) => Math.floor(heldCount(tid) / count));
    const affordable = times.length && !bag.isExhausted ? Math.min(...times) : 0;
    bag.haveFinish = affordable;
    if (bag.isExhausted) bag.status = BagStatus.DONE;
    else bag.status = affordable ? BagStatus.CLAIMABLE : BagStatus.UNMET;
  }
}
