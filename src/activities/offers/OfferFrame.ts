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
import { closeAsOver } from '#widgets/dialogs/closeAsOver';
import { OfferBtn } from './OfferBtn.ts';
import { type Offer, offersNow, recordOf } from './offers.ts';

const PATIENCE = 3000;

const EVENTS = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.SHOP_VIP, ...HELD_EVENTS];

/**
 * A frame with the tabs that features bring, and behind them one for each gift and pack that there is now. It can be
 * opened with the place of a tab, or with the type or the id of an offer.
 */
export class OfferFrame extends TabFrame {
  /** So many places are kept for the first tabs, also while some of them are closed. */
  protected readonly places: number = 3;
  /** After which else tabs come, go or are lit. */
  protected readonly events: readonly string[] = [];
  protected readonly offers = new Map<string, Offer>();
  /** The pages on offer. */
  private pages = '';

  override initEvent(): void {
    super.initEvent();
    this.listen([...EVENTS, ...this.events], this.__changeHandler);
  }

  /** A button may lead here when all offers are over: then the frame says so and closes, once `preData` has run. */
  override initData(): void {
    super.initData();
    later(this, 0, () => {
      if (this.tabsNow.length) this.__changeHandler();
      else {
        msgTip(Language.getString('public035'));
        GObj.disposeObject(this);
      }
    });
  }

  override preData(target?: unknown, ...params: unknown[]): void {
    const wanted = [...this.offers].find(([, offer]) => {
      const { id, type } = recordOf(offer) ?? {};
      return target === id || target === type;
    });
    const tab = wanted && this.findTabs().find(({ id }) => id === wanted[0]);
    super.preData(tab?.index ?? target, ...params);
  }

  /** What is offered now, in its order. */
  protected offersNow(): readonly Offer[] {
    return offersNow();
  }

  protected override findTabs(): Tab[] {
    const offers = this.offersNow().flatMap((offer, place): Tab[] => {
      const record = recordOf(offer);
      const { page } = (record && App.funny.rowOf(record)) ?? {};
      if (!record || !page) return [];
      const id = `offer_${record.id}`;
      this.offers.set(id, offer);
      return [{ id, index: this.places + place, button: `${id}Btn`, view: page }];
    });
    return [...super.findTabs(), ...offers];
  }

  protected override createButton(tab: Tab, own?: ToggleButton): ToggleButton {
    const offer = this.offers.get(tab.id);
    if (offer === undefined) return super.createButton(tab, own);
    const button = super.createButton(tab, new OfferBtn()) as OfferBtn;
    button.data = offer;
    return button;
  }

  protected override createView(type: new () => TabView, tab: Tab): TabView {
    const view = super.createView(type, tab);
    const offer = this.offers.get(tab.id);
    if (offer !== undefined) view.preData?.(recordOf(offer));
    return view;
  }

  /** Pages come and go with their days. The frame leaves with the last of them. */
  private __changeHandler(): void {
    const tabs = this.tabsNow;
    if (!tabs.length) {
      // At midnight what comes next may still be on its way.
      later(this, PATIENCE, () => closeAsOver(this, () => !this.tabsNow.length));
      return;
    }
    const pages = tabs.map(({ id }) => id).join();
    if (pages !== this.pages) this.readTabs();
    this.pages = pages;
    for (const button of this.tabGroup?.children ?? []) if (button instanceof OfferBtn) button.update();
    if (!tabs.some(({ index }) => index === this.tabIndex)) this.showTab(tabs[0].index);
  }

  private get tabsNow(): Tab[] {
    return this.findTabs().filter((tab) => !isTabHidden(tab));
  }
}
