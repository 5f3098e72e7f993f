import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { HELD_EVENTS } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import type { ToggleButton } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';
import { isTabHidden, type Tab, type TabView } from '#widgets/base/tabs';
import { GoalTopBtn } from './GoalTopBtn.ts';
import { type Offer, offersNow, recordOf } from './offers.ts';

/** The pages that are always there have the first places, also while one of them is closed. */
const OWN = 3;
const BAG = 2;

const EVENTS = [
  GEvent.GOAL_MAIN_INFO,
  GEvent.TASK_GOAL_UPDATE,
  GEvent.FUNNY_TEMP_UPDATE,
  GEvent.FUNNY_USER_UPDATE,
  GEvent.SHOP_VIP,
  ...HELD_EVENTS,
];

/** The first days of a new server: their goals, the treasury that takes what these bring, and what is offered beside. */
export class GoalFrame extends TabFrame {
  private readonly offers = new Map<string, Offer>();
  /** The pages on offer. */
  private pages = '';

  override initEvent(): void {
    super.initEvent();
    this.listen(EVENTS, this.__changeHandler);
  }

  /** Whoever led here may not have known that all is over. What the frame is opened with comes first. */
  override initData(): void {
    super.initData();
    later(this, 0, () => this.__changeHandler());
  }

  protected override findTabs(): Tab[] {
    const offers = offersNow().flatMap((offer, place): Tab[] => {
      const record = recordOf(offer);
      const { page } = (record && App.funny.rowOf(record)) ?? {};
      if (!record || !page) return [];
      const id = `offer_${record.id}`;
      this.offers.set(id, offer);
      return [{ id, index: OWN + place, button: `${id}Btn`, view: page }];
    });
    return [...super.findTabs(), ...offers];
  }

  protected override createButton(tab: Tab): ToggleButton {
    const button = super.createButton(tab, new GoalTopBtn()) as GoalTopBtn;
    button.data = this.offers.get(tab.id) ?? tab.index + 1;
    return button;
  }

  protected override createView(type: new () => TabView, tab: Tab): TabView {
    const view = super.createView(type, tab);
    const offer = this.offers.get(tab.id);
    if (tab.index === BAG) view.preData?.(App.funny.findGoalBagFunny());
    else if (offer) view.preData?.(recordOf(offer));
    return view;
  }

  /** Pages come and go with their days. The frame leaves with the last of them. */
  private __changeHandler(): void {
    const tabs = this.findTabs().filter((tab) => !isTabHidden(tab));
    const pages = tabs.map(({ id }) => id).join();
    if (pages !== this.pages) this.readTabs();
    this.pages = pages;
    for (const button of this.tabGroup?.children ?? []) if (button instanceof GoalTopBtn) button.update();
    if (!tabs.length) {
      msgTip(Language.getString('public035'));
      GObj.disposeObject(this);
    } else if (!tabs.some(({ index }) => index === this.tabIndex)) this.showTab(tabs[0].index);
  }
}
