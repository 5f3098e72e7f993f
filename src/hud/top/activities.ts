import { neighbour } from '#core/neighbours';

/** A timed event, as far as its way in asks. Its fields are called as the server calls them. */
export interface Activity {
  isExist?: boolean;
  type?: number;
  p1?: number;
  p3?: number | string;
  p4?: string;
  /** The seconds between which it is on show. */
  showStart?: number;
  showEnd?: number;
  /** The second at which it is over. */
  endTime?: number;
  /** Something can be claimed. */
  hasReceiveBag?: boolean;
}

const none = null as Activity | null;
const list: readonly Activity[] = [];

/** The timed events that have a button in the bars at the top. What isn't known does not run. */
export const activities = neighbour('funny', {
  activityEntry: none,
  combPackVo: none,
  composeDirectBuyVo: none,
  composeLuckDrawVo: none,
  composeLuckRankVo: none,
  composeOptional: none,
  composeSignVo: null as (Activity & { checkActivity(): boolean }) | null,
  composeTarget: {} as Record<number, Activity | undefined>,
  fairyLotteryVo: none,
  goldEggsTeasuryVo: none,
  goldEggsVo: none,
  newFeiSheng: none,
  soaringTwoBagVo: none,
  soaringTwoShopVo: none,
  soaringTwoVo: none,

  SupremacyTreasury: list,
  dayTreasury: list,
  funnyList: list,
  optionalBuyList: list,
  soaringGift: list,

  hasIntegralShop: false,
  hasTenYuanGift: false,
  /** Whether one of the first two gifts has been taken. */
  checkGiftReward: (_gift: 1 | 2): boolean => false,
  getDirectCrashFunny: (): Activity | null => null,
  /** Whether a group of events has something else for the player than a bag. */
  isGroupLit: (_group: number): boolean => false,
  getToDayFunnyListVo: (_type: number): Activity | undefined => undefined,
});

export const runs = (activity: Activity | null | undefined): boolean => !!activity?.isExist;
