import { neighbour } from '#core/neighbours';

/** What is sold once; 2 is sold out. */
interface Bag {
  status: number;
}

/** A timed event, as far as its way in asks. Its fields are called as the server calls them. */
interface Activity {
  isExist?: boolean;
  type?: number;
  p1?: number;
  p3?: number | string;
  p4?: string;
  /** The second at which it is over. */
  endTime?: number;
}

/** An event with a button in the column at the left. */
export interface Offer extends Activity {
  id: number | string;
  /** The key of its icon. */
  backicon?: string;
  bagList?: readonly Bag[];
  actData?: { p1?: number; p2?: number };
}

export const runs = (record: { isExist?: boolean } | null | undefined): boolean => !!record?.isExist;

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
