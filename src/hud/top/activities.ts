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

/** One with a ranking under its own id. */
export interface Race extends Activity {
  id?: number;
}

const none = null as Activity | null;
const noRace = null as Race | null;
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
  fairyRankVo: none,
  goldEggsTeasuryVo: none,
  goldEggsVo: none,
  newFeiSheng: none,
  newFeiShengReward: noRace,
  soaringTwoBagVo: none,
  soaringTwoShopVo: none,
  soaringTwoVo: noRace,

  SupremacyTreasury: list,
  dayTreasury: list,
  funnyList: list,
  optionalBuyList: list,
  soaringGift: [] as readonly Race[],

  /** Until when a new player has his first ten minutes. */
  freeGiftInfo: { firstTime: 0 },

  hasIntegralShop: false,
  hasTenYuanGift: false,
  /** Whether one of the first two gifts has been taken. */
  checkGiftReward: (_gift: 1 | 2): boolean => false,
  /** Whether something of a kind of event waits for the player. */
  isLit: (_kind: { type: number }): boolean => false,
  getDirectCrashFunny: (): Activity | null => null,
  /** Whether a group of events has something else for the player than a bag. */
  isGroupLit: (_group: number): boolean => false,
  getToDayFunnyListVo: (_type: number): Activity | undefined => undefined,
});

export const runs = (activity: Activity | null | undefined): boolean => !!activity?.isExist;
