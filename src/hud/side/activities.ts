import { neighbour } from '#core/neighbours';
import type { Activity } from '../top/activities.ts';

/** What is sold once; 2 is sold out. */
interface Bag {
  status: number;
}

/** An event with a button in the column at the left. */
export interface Offer extends Activity {
  id: number | string;
  /** The key of its icon. */
  backicon?: string;
  bagList?: readonly Bag[];
  actData?: { p1?: number; p2?: number };
}

const none = null as Offer | null;
const list: readonly Offer[] = [];

/** The timed events that have a button in the columns beside the map. What isn't known does not run. */
export const offers = neighbour('funny' as string, {
  godCardBuyVo: none,
  seasonMainVo: none,
  tenTimesVo: none,
  /** Flash sales in their order. */
  discountGifDic: list,
  directTriggerVo: list,
  triggerBoxVo: list,
  checkDirectBoxBuy: (_offer: Offer): boolean => true,
  checkDirectBuy: (_offer: Offer): boolean => false,
  /** Whether a flash sale is sold out, or over. */
  determineSeckillFunnyBuy: (_id: number | string): boolean => true,
  findFightPurchaseBagFunny: (): Offer | null => null,
  findFightPurchaseFunny: (): Offer | null => null,
  findFunnyVoById: (_id: number | string): Offer | null => null,
  isGetGodCardBuy: (): boolean => false,
});

export const previews = neighbour('preview', { isOver: false });
export const privileges = neighbour('privilege', {
  clientStatus: 0,
  isOpenDownLoadMicro: false,
  rewardState: 0,
});
