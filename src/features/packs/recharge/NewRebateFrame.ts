/*
 * Builds the tabs of the recharge rebates from rebates(), with the daily page in front when there
 * is one. Each tab loads its view only when it is needed and carries its own rule for the red dot.
 * The tabs are read again on INSIDE_CHARGE and HIDE_IN_IOS, since either may change which pages
 * exist.
 */
import { GEvent } from '#core/tables/GEvent';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { TabFrame } from '#widgets/base/TabFrame';
import type { Tab, TabView } from '#widgets/base/tabs';
import { hasDaily, isDailyWaiting, rebates } from './rebates.ts';

/** All that recharging brings: on each day, in a season, and on days that follow each other. */
export class NewRebateFrame extends TabFrame {
  override initEvent(): void {
    super.initEvent();
    this.listen([GEvent.INSIDE_CHARGE, GEvent.HIDE_IN_IOS], this.readTabs);
  }

  protected override findTabs(): Tab[] {
    const pages = rebates().map(({ type, name }, place): Tab => {
      const id = `rebate_${type}`;
      const isSeason = type === -1;
      const view = isSeason ? () => import('./InsideRechargeView.ts') : () => import('./NewRebateView.ts');
      const rule = isSeason ? 'checkInsideRechargeRedPoint' : 'checkLianChongRedPoint';
      const dot = { rule: () => RedPointUtils[rule](), events: [GEvent.INSIDE_CHARGE] };
      // Index 0 belongs to the daily tab even when that is absent, so the rebates start at 1.
      return { id, index: place + 1, button: `${id}Btn`, label: name, view, dot };
    });
    const daily: Tab = {
      id: 'EvDayReChgFrame',
      index: 0,
      button: 'dailyBtn',
      label: 'rebate_daily',
      view: () => import('./EvDayReChgFrame.ts'),
      dot: { rule: isDailyWaiting, events: [GEvent.ACTIVITY_DAYLY] },
    };
    return hasDaily() ? [daily, ...pages] : pages;
  }

  protected override createView(type: new () => TabView, tab: Tab): TabView {
    const view = super.createView(type, tab);
    // Turns the tab's index back into a place in rebates(): the second rebate has place 1 and
    // index 2, and gets 1 here. The daily tab passes −1.
    view.preData?.(tab.index - 1);
    return view;
  }
}
