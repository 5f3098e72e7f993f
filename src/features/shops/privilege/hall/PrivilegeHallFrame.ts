/*
 * Opens a hall of purchasable privileges on the tab that suits the player, and dresses the scene
 * to match it. Opening first clears the pending mark on App.privilege and then announces the
 * change; after that firstTab chooses among the tabs that are both listed and open.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { TabFrame } from '#widgets/base/TabFrame';
import { isTabListed, isTabOpen, type Tab, tabsOf } from '#widgets/base/tabs';
import { setScene } from '#widgets/figure/SceneView';
import { HallTab } from './tabs.ts';

/**
 * Keyed by tab index; a tab missing here gets no relic.
 */
const RELICS: Record<number, string> = {
  [HallTab.TEN]: 'token',
  [HallTab.CARDS]: 'imperial-crown',
  [HallTab.TIME]: 'sands-of-time',
  [HallTab.PACK]: 'open-treasure-chest',
  [HallTab.PEAK]: 'polar-star',
};

/** Privileges that are bought: cards, and what lasts for some time. */
export class PrivilegeHallFrame extends TabFrame {
  override initData(): void {
    // Cleared before the dispatch, so that listeners already find the new value.
    App.privilege.privilegePointStatus = false;
    DispatcherManager.dispatch(GEvent.SUPREME_CARD_UPDATE);
    this.showTab(this.firstTab());
  }

  /** The pack comes first, then what most players begin with. */
  private firstTab(): number {
    const listed = tabsOf(this.id)
      .filter((tab) => isTabListed(tab) && isTabOpen(this.id, tab))
      .map(({ index }) => index);
    const usual = App.supreme.checkPrivilegeAllOpen() ? HallTab.TEN : HallTab.TIME;
    // With only CARDS and TIME listed and TIME as the usual one, TIME wins, although CARDS comes
    // first. If neither favourite is listed the first listed tab opens, and CARDS stands in when
    // none is.
    return [HallTab.PACK, usual].find((index) => listed.includes(index)) ?? listed[0] ?? HallTab.CARDS;
  }

  protected override tabShown({ index, label }: Tab): void {
    setScene(this, { relic: RELICS[index], name: label ? Language.getString(label) : '' });
  }
}
