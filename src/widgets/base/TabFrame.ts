import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import type { ViewRecord } from '#core/screens/Frame';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { zup } from '#core/zup';
import {
  type Container,
  type EngineEvent,
  Events,
  type Group,
  type Scroller,
  ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { BaseUI } from './BaseUI.ts';
import { dots } from './dots.ts';
import { isTabHidden, isTabOpen, mayShowTab, type Tab, type TabView, tabsOf } from './tabs.ts';

/** What opens tabs while the frame is open. */
const GATE_EVENTS = [GEvent.SWITCH_CHANGE, GEvent.CHAPTER_CHANGE, GEvent.LEVEL_CHANGE];

/** How much of a neighbour shows beside the chosen tab, so that the player knows of it. */
const MARGIN = 24;

/**
 * A frame with tabs, which features bring in their field `tabs`. A tab that refuses keeps the old one in view. The
 * first opening parameter is the index of a tab; the others go to its view.
 */
export class TabFrame extends BaseUI {
  /** Where buttons are added that the skin doesn't have. */
  declare tabGroup: Group | undefined;
  /** What `tabGroup` lies in when there may be more tabs than fit. */
  declare tabScroller: Scroller | undefined;
  /** Where the views lie; without it on the frame itself. */
  declare viewGroup: Container | undefined;
  /** The view on show. */
  currView: TabView | null = null;

  protected readonly toggles = new ToggleButtonGroup();
  private tabs: Tab[] = [];
  private readonly views = new Map<Tab, TabView>();
  /** For the view that is to be shown next. */
  private params: unknown[] = [];
  private tabFollows = false;

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
    this.toggles.frameid = id;
  }

  /** The index of the tab on show, −1 for none. */
  get tabIndex(): number {
    return this.currTab?.index ?? -1;
  }

  override initView(): void {
    this.tabs = tabsOf(this.id);
    for (const tab of this.tabs) this.toggles.addToggleButton(this.buttonOf(tab));
    this.updateTabs();
    this.toggles.addEventListener(Events.CHANGING, this.__changingHandler, this);
    this.toggles.addEventListener(Events.CHANGE, this.__selectedChangeHandler, this);
  }

  override initEvent(): void {
    for (const event of GATE_EVENTS) this.listen(event, this.updateTabs);
    dots(this, ...this.tabs.flatMap((tab) => (tab.dot ? [{ ...tab.dot, on: this.buttonOf(tab) }] : [])));
  }

  /** The first open tab; another one takes its place when the frame was opened with it. */
  override initData(): void {
    this.toggles.selectedIndex = this.tabs.findIndex((tab) => isTabOpen(this.id, tab));
  }

  override preData(index?: unknown, ...params: unknown[]): void {
    if (typeof index === 'number' && !this.tabFollows) this.showTab(index, ...params);
  }

  /** The frame opens for a tab that was asked for by its id: all parameters are for the view. */
  $initViewByData(): void {
    this.tabFollows = true;
  }

  $updateTab({ index }: ViewRecord, ...params: unknown[]): void {
    this.tabFollows = false;
    this.showTab(index, ...params);
  }

  /** Shows a tab unless its gates refuse, and gives its view the parameters. */
  showTab(index: number, ...params: unknown[]): void {
    const place = this.tabs.findIndex((tab) => tab.index === index);
    if (place < 0) return;
    if (place !== this.toggles.selectedIndex && !mayShowTab(this.id, this.tabs[place])) return;
    this.params = params;
    if (place === this.toggles.selectedIndex) this.__selectedChangeHandler();
    else this.toggles.selectedIndex = place;
  }

  /** Hides the tabs that are closed without a word, and shows them again. */
  updateTabs(): void {
    for (const tab of this.tabs) {
      const button = this.buttonOf(tab);
      button.visible = button.includeInLayout = !isTabHidden(tab);
    }
  }

  override dispose(): void {
    if (this.destory) return;
    this.toggles.dispose();
    for (const view of this.views.values()) GObj.disposeObject(view);
    this.views.clear();
    this.currView = null;
    super.dispose();
  }

  private get currTab(): Tab | undefined {
    return this.tabs[this.toggles.selectedIndex];
  }

  private buttonOf({ button, label }: Tab): ToggleButton {
    const fields = this as unknown as Record<string, ToggleButton | undefined>;
    let part = fields[button];
    if (!part) {
      part = new ToggleButton();
      part.kind = 'tab';
      fields[button] = part;
      this.tabGroup?.addChild(part);
    }
    if (label && !part.label) part.label = Language.getString(label);
    return part;
  }

  private __changingHandler(event: EngineEvent<number>): void {
    if (!mayShowTab(this.id, this.tabs[event.data])) event.preventDefault();
  }

  private async __selectedChangeHandler(): Promise<void> {
    const tab = this.currTab;
    if (!tab) return;
    this.revealButton(this.buttonOf(tab));
    try {
      const type = this.views.has(tab) ? null : await tab.view();
      // Meanwhile another tab may have been chosen, or the frame closed.
      if (tab !== this.currTab || this.destory) return;
      if (type && !this.views.has(tab)) this.views.set(tab, this.createView(type));
      this.showView(this.views.get(tab) as TabView);
    } catch (error) {
      zup.warn(`The tab ${tab.id} could not be shown.`, error);
      msgTip(Language.getString('screen_not_loaded'));
    }
  }

  /** A view fills the room for it, unless it has a place of its own. */
  private createView(type: new () => TabView): TabView {
    const view = GObj.create(type);
    const placed = view.horizontalCenter !== undefined || view.left !== undefined;
    if (this.viewGroup && !placed) Object.assign(view, { left: 0, right: 0, top: 0, bottom: 0 });
    return view;
  }

  private revealButton({ x, width }: ToggleButton): void {
    const scroller = this.tabScroller;
    if (!scroller?.stage) return;
    scroller.scrollH = Math.min(Math.max(scroller.scrollH, x + width - scroller.width + MARGIN), x - MARGIN);
  }

  private showView(view: TabView): void {
    if (view !== this.currView) {
      this.currView?.removeFromParent();
      this.currView = view;
      (this.viewGroup ?? this).addChild(view);
    }
    const params = this.params;
    this.params = [];
    if (params.length) view.preData?.(...params);
  }
}
