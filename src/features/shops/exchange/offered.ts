/*
 * Decides whether the entry to the exchange shops is shown. A reduced game and a player before the
 * first rebirth are turned away first, then one open shop is enough.
 */
import { App } from '#core/App';
import { isReduced } from '#core/gates/isReduced';
import { standing } from '#core/gates/standing';
import { neighbour } from '#core/neighbours';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { DAY_SECONDS } from '#core/time/dayStart';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { treasuries } from './activities.ts';

const goals = neighbour('goal', { startTime: 0, endTime: 0 });

/** On the day after the goals their points are spent. */
function isGoalShopDay(): boolean {
  // Both ends of the span count, and the day number must match as well.
  const now = App.clock.serverSecond;
  const isNear = goals.startTime <= now && now <= goals.endTime + DAY_SECONDS;
  return isNear && DateUtil.getDayNumber() === StaticData.GOAL_SHOP_DAY_NUM;
}

/** Whether any of the exchange shops has its doors open. */
export function isExchangeOffered(): boolean {
  const { hasIntegralShop } = App.funny;
  // Before the first rebirth only a running points shop lets the player past this line.
  if (isReduced() || (standing.rebirth() < 1 && !hasIntegralShop)) return false;
  return (
    hasIntegralShop ||
    treasuries().length > 0 ||
    isGoalShopDay() ||
    RedPointUtils.GodShopIsOpen() ||
    RedPointUtils.checkDragonShop()
  );
}
