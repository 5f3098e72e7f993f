import type { FunnyBagData } from '#activities/FunnyBagData';
import { enough } from '#core/goods/enough';

/** Whether a bag still takes something that the player has. */
export const isExchangeable = (bag: FunnyBagData): boolean =>
  !bag.isExhausted && enough(bag.getConditionGoods());
