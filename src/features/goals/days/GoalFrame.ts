import { OfferFrame } from '#activities/offers/OfferFrame';
import type { Offer } from '#activities/offers/offers';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { ToggleButton } from '#engine';
import { hasOpenTab, type Tab, type TabView } from '#widgets/base/tabs';
import { GoalTopBtn } from './GoalTopBtn.ts';

const BAG = 2;

/** The first days of a new server: their goals, the treasury that takes what these bring, and what is offered beside. */
export class GoalFrame extends OfferFrame {
  protected override readonly events = [GEvent.GOAL_MAIN_INFO, GEvent.TASK_GOAL_UPDATE];

  /** They go with the last page of the goals. */
  protected override offersNow(): readonly Offer[] {
    return hasOpenTab(this.id) ? super.offersNow() : [];
  }

  protected override createButton(tab: Tab): ToggleButton {
    const own = new GoalTopBtn();
    const button = super.createButton(tab, own);
    if (button === own) own.data = tab.index + 1;
    return button;
  }

  protected override createView(type: new () => TabView, tab: Tab): TabView {
    const view = super.createView(type, tab);
    if (tab.index === BAG) view.preData?.(App.funny.findGoalBagFunny());
    return view;
  }
}
