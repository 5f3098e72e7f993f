/*
 * Frames the tabs of the blessings, hands a new view the record it draws from and sets the title
 * text from the description in the shown tab's record. Both steps go through recordOf, so a page
 * and its title can't take different records.
 */
import { closeWhenOver } from '#activities/closeWhenOver';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { words } from '#activities/words';
import { App } from '#core/App';
import type { Label } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';
import type { Tab, TabView } from '#widgets/base/tabs';
import { collection, fishes } from './activities.ts';

/**
 * A tab id other than FiveFishView falls to the red bag record, so a new tab with a record of its
 * own needs a case here.
 */
const recordOf = ({ id }: Tab) =>
  id === 'FiveFishView' ? App.funny.fiveFishVo : App.funny.fiveFortuneComeVo;

/** The five blessings: cards to collect, the big red bag at their end, and carps that leap meanwhile. */
export class FiveBlessFrame extends TabFrame {
  declare titleLab: Label;

  override initEvent(): void {
    super.initEvent();
    // Passed as a function so that the choice follows the state: the collection while one is
    // running, otherwise the carps.
    closeWhenOver(this, () => (App.funny.running(collection).length ? collection : fishes));
  }

  override initData(): void {
    super.initData();
    // Others leap, too.
    FunnyMsgProxy.sendFunnyData([fishes.type]);
  }

  protected override createView(type: new () => TabView, tab: Tab): TabView {
    const view = super.createView(type, tab);
    view.preData?.(recordOf(tab));
    return view;
  }

  protected override tabShown(tab: Tab): void {
    this.titleLab.text = words(recordOf(tab)?.describe);
  }
}
