import { OfferBtn } from '#activities/offers/OfferBtn';
import { App } from '#core/App';
import { RedPointUtils } from '#redpoint/RedPointUtils';

const TREASURY = 2;
const GIFTS = 3;

/** The way to a page of the goals: 1 the days, 2 the treasury, 3 the gifts. */
export class GoalTopBtn extends OfferBtn {
  protected override get isLit(): boolean {
    if (this.data === TREASURY) return RedPointUtils.godsTreasuryRedPoint();
    return this.data === GIFTS && App.goal.isBagClaimable();
  }
}
