import { type Offer, offersNow } from '#activities/offers/offers';
import { App } from '#core/App';

/** What is offered beside the goals, and in the packs alone. */
export function packsNow(): Offer[] {
  const goals = App.goal.checkGoalBagOpenState() && App.funny.findGoalBagFunny();
  const exclusive = App.funny.exclusiveBuyVo;
  return [
    ...(goals ? [goals] : []),
    ...offersNow(),
    ...(exclusive?.isExist && App.funny.getExclusiveBagData() ? [exclusive] : []),
  ];
}
