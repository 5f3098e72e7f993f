import { neighbour } from '../neighbours.ts';

/** A timed event, as far as a way to it asks. */
export interface TimedEvent {
  isExist?: boolean;
}

const none = null as TimedEvent | null;
const byId: Record<number, TimedEvent | undefined> = {};

/** The events that ways lead to; one that isn't known does not run. */
export const events = neighbour('funny', {
  activityEntry: none,
  celebrityVo: none,
  charmRankDict: byId,
  combPackVo: none,
  composeDirectBuyVo: none,
  composeLuckDrawVo: none,
  composeLuckRankVo: none,
  composeOptional: none,
  composeSignVo: none,
  composeTarget: byId,
  goldBeanVo: none,
  questionVo: none,
  shareVideoInviteVo: none,
  snowmanVo: none,
  soaringTwoBagVo: none,
  soaringTwoShopVo: none,
  soaringTwoVo: none,
  southRelicBoss: none,
  southRelicHigher: none,
  superTreasureVo: none,
  tenPrivilegeVo: none,
  funnyList: [] as (TimedEvent & { type?: number; p3?: number })[],

  finishQuestionnaire: false,
  hasIntegralShop: false,
  checkPeakPrivilegeOpen: (): boolean => false,
});
