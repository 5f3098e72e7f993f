import type { FamilyName } from '#boot/look/index';
import { App } from '#core/App';
import { GApp } from '#core/GApp';
import { GObj } from '#core/GObj';
import { GATE_EVENTS } from '#core/gates/gates';
import { loadClass } from '#core/loadClass';
import type { ViewRecord } from '#core/screens/Frame';
import { tabComes } from '#core/screens/screenMotion';
import { tellNotLoaded } from '#core/screens/tellNotLoaded';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { zup } from '#core/zup';
import {
  type Button,
  type Container,
  type EngineEvent,
  Events,
  type Group,
  type Image,
  type Scroller,
  ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { afterDraw } from '../dialogs/afterDraw.ts';
import { closeAsOver } from '../dialogs/closeAsOver.ts';
import type { SceneView } from '../figure/SceneView.ts';
import { ArrowList } from './ArrowList.ts';
import { BaseUI } from './BaseUI.ts';
import { type Dot, dots } from './dots.ts';
import { endBelow } from './endBelow.ts';
import { fadeEnds } from './fadeEnds.ts';
import { TabLand } from './TabLand.ts';
import { isTabHidden, isTabListed, isTabOpen, mayShowTab, type Tab, type TabView, tabsOf } from './tabs.ts';

/** Milliseconds after midnight by which the server has told of the new day. */
const BACK_WITHIN = 5000;

/** Few tabs share the whole line. */
const TAB_LINE = 444;
const TAB_GAP = 7;

/** So many tabs share the line evenly. */
const FITTING = 4;

/**
 * A few more find room as long as this much remains beside each of their texts; others are scrolled. Slanted ends take
 * more of it, and so do golden ones.
 */
const LEAST_PADDING = 6;
const PADDINGS: Readonly<Record<string, number | undefined>> = { battleTab: 9, festivalTab: 13 };

/** From the line to what stands below it. */
const UNDER_TABS = 12;

/** What a tab has by itself. */
const PADDING = 16;

/** How much of a neighbour shows beside a full line, so that the player knows of it: less than its text begins with. */
const PEEK = 14;

/** Over the line, for red dots. */
const DOT_ROOM = 8;

/** What round tabs need for their names, and at least. */
const DISC_RIM = 18;
const LEAST_DISC = 64;
const DISC_GAP = 2;

/** Of a short page, whose content may still be on its way. */
const SHORTEST = 170;

/** What a scene leaves below its name anyway. */
const ABOVE_DISCS = 10;

/** So much room they have beside the name of a scene. */
const BESIDE_NAME = 300;

/** From the frame's edge to a line that begins by itself where its tabs do. */
const LINE_LEFT = 12;

/** What an arrow takes of the line. */
const ARROW_ROOM = 34;

/** Weighs more than any difference between full and empty lines. */
const ONE_MORE_LINE = 1e7;
/** Where they can't be equal the first lines have more. */
const FIRST_FULLER = 0.06;

/**
 * A frame with tabs, which features bring in their field `tabs`. A tab that refuses keeps the old one in view. The
 * first opening parameter is the index of a tab; the others go to its view.
 */
export class TabFrame extends BaseUI {
  /** Where buttons are added that the skin doesn't have. */
  declare tabGroup: Group | undefined;
  /** What `tabGroup` lies in when there may be more tabs than fit. */
  declare tabScroller: Scroller | undefined;
  /** Lead to tabs that find no room, if the skin has them. */
  declare leftBtn: Button | undefined;
  declare rightBtn: Button | undefined;
  /** All of the frame that is to be seen. */
  declare sheet: Group | undefined;
  declare sceneView: SceneView | undefined;
  /** Of its scene. */
  declare landImg: Image | undefined;
  /** What stands below the line of tabs, where that has room of its own. */
  declare underTabs: Group | undefined;
  /** How much higher pages stand while the line of tabs isn't shown. */
  raised = 0;
  /** Where the views lie; without it on the frame itself. */
  declare viewGroup: Container | undefined;
  /** The view on show. */
  currView: TabView | null = null;

  protected readonly toggles = new ToggleButtonGroup();
  private tabs: Tab[] = [];
  private listed: readonly ToggleButton[] = [];
  private arrows: ArrowList<ToggleButton> | undefined;
  /** What the arrows have of it at each side. */
  private arrowRoom = 0;
  /** Tabs that don't fit stand in lines of whole ones, each of which shows after the other. */
  private lines: ToggleButton[][] = [];
  /** By the ids of their tabs. */
  private readonly views = new Map<string, TabView>();
  /** For the view that is to be shown next. */
  private params: unknown[] = [];
  private tabFollows = false;
  /** The tab that was on show before. */
  private lastIndex = -1;
  /** The tab that closed under the player's eyes, and the one that took its place. */
  private gaveWay: { from: string; to: string; until: number } | undefined;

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
    for (const arrow of [this.leftBtn, this.rightBtn]) if (arrow) arrow.visible = false;
    this.readTabs();
    this.toggles.addEventListener(Events.CHANGING, this.__changingHandler, this);
    this.toggles.addEventListener(Events.CHANGE, this.__selectedChangeHandler, this);
  }

  override initEvent(): void {
    // What opens a tab may be an event, of whose end the server tells a moment after midnight.
    this.listen([...GATE_EVENTS, GEvent.FUNNY_TEMP_UPDATE], this.updateTabs);
    this.listen(KsEvent.UPDATE_HOUR24, this.__dayHandler);
    dots(this, ...this.tabs.flatMap((tab) => this.dotOf(tab) ?? []));
    if (this.tabScroller) fadeEnds(this.tabScroller, PADDING);
    const events = this.tabs.flatMap(({ dot }) => dot?.events ?? []);
    this.listen([...new Set(events)], () => this.arrows?.update());
  }

  /** The tabs that there are now. Frames whose tabs come and go have others than features bring, and read them again. */
  protected findTabs(): Tab[] {
    return [...tabsOf(this.id)];
  }

  /** Looks which tabs there are. The one on show stays, or else the first open one takes its place. */
  protected readTabs(): void {
    const { tabs: before, currTab: shown } = this;
    this.tabs = this.findTabs();
    this.toggles.removeAllButton();
    for (const tab of before) if (!this.tabs.some(({ id }) => id === tab.id)) this.dropTab(tab);
    for (const tab of this.tabs) {
      const button = this.buttonOf(tab);
      if (button.parent === this.tabGroup) this.tabGroup?.addChild(button);
      this.toggles.addToggleButton(button);
    }
    this.updateTabs();
    if (!shown) return;
    const place = this.tabs.findIndex(({ id }) => id === shown.id);
    this.toggles.selectedIndex = place < 0 ? this.firstOpen : place;
    this.comeBack();
  }

  /** The first open tab; another one takes its place when the frame was opened with it. */
  override initData(): void {
    this.toggles.selectedIndex = this.firstOpen;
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
    const isChosen = place === this.toggles.selectedIndex;
    if (!isChosen && !this.mayShow(this.tabs[place])) return;
    // A view that is still on its way keeps what it was asked for with.
    if (!isChosen || params.length) this.params = params;
    if (isChosen) this.__selectedChangeHandler();
    else this.toggles.selectedIndex = place;
  }

  /** Hides the tabs that are closed without a word, and shows them again. The one on show gives way to another. */
  updateTabs(): void {
    for (const tab of this.tabs) {
      const button = this.buttonOf(tab);
      button.visible = button.includeInLayout = isTabListed(tab);
    }
    const before = this.listed;
    const listed = this.tabs.map((tab) => this.buttonOf(tab)).filter(({ visible }) => visible);
    this.listed = listed;
    this.showLine(listed.length > 1);
    this.shareLine(listed);
    this.makeArrows();
    this.clearScene(listed);
    const { currTab, firstOpen } = this;
    const isGone = !!currTab && isTabHidden(currTab) && firstOpen >= 0;
    if (isGone && App.specialTips.pauseCheck) afterDraw(this, () => this.updateTabs());
    else if (isGone) {
      this.gaveWay = { from: currTab.id, to: this.tabs[firstOpen].id, until: GApp.timer + BACK_WITHIN };
      this.toggles.selectedIndex = firstOpen;
    } else this.comeBack();
    // The line has moved below the one on show.
    if (currTab && (listed.length !== before.length || listed.some((button, i) => button !== before[i])))
      this.revealButton(this.buttonOf(this.currTab ?? currTab));
  }

  /** What ends at midnight may begin anew a moment later: whoever looked at it sees it again. */
  private comeBack(): void {
    const { gaveWay, currTab } = this;
    if (!gaveWay || !currTab) return;
    const place = this.tabs.findIndex((tab) => tab.id === gaveWay.from && !isTabHidden(tab));
    const isWaiting = currTab.id === gaveWay.to && GApp.timer < gaveWay.until;
    if (isWaiting && place < 0) return;
    this.gaveWay = undefined;
    if (isWaiting) this.toggles.selectedIndex = place;
  }

  /** With the day a tab may have closed that is on show. After the last one nothing is left to look at. */
  private __dayHandler(): void {
    const isOver = () => !!this.currTab && !this.tabs.some((tab) => isTabOpen(this.id, tab));
    later(this, BACK_WITHIN, () => closeAsOver(this, isOver));
  }

  /** A single tab would only say the title again. What stands below takes its room. */
  private showLine(isShown: boolean): void {
    const { tabScroller: scroller, underTabs } = this;
    if (!scroller || scroller.visible === isShown) return;
    scroller.visible = isShown;
    if (!underTabs) return;
    const raised = isShown ? 0 : scroller.height - DOT_ROOM + UNDER_TABS;
    underTabs.top = (underTabs.top ?? 0) + this.raised - raised;
    this.raised = raised;
  }

  /** Tabs are equally wide while few share the line. Of some more, each is only as wide as its text needs. */
  private shareLine(buttons: readonly ToggleButton[]): void {
    const { length } = buttons;
    const share = Math.floor((TAB_LINE + TAB_GAP) / Math.max(length, 2)) - TAB_GAP;
    const texts = buttons.map(textWidth);
    const free = share - texts.reduce((sum, width) => sum + width, 0) / length;
    const isEven = length <= FITTING && Math.max(...texts) + 2 * PADDING <= share;
    const least = PADDINGS[buttons[0]?.kind ?? ''] ?? LEAST_PADDING;
    const isTight = !isEven && free >= 2 * least;
    const own = buttons.filter(({ kind, parent }) => kind !== 'realmTab' && parent === this.tabGroup);
    for (const button of buttons) if (button.kind !== 'realmTab') button.minWidth = isEven ? share : 0;
    for (const button of own)
      button.explicitWidth = isTight ? Math.floor(textWidth(button) + free) : undefined;
    const discs = buttons.filter(({ kind, parent }) => kind === 'realmTab' && parent === this.tabGroup);
    for (const disc of discs) disc.explicitWidth = undefined;
    const haveRoom = discs.length ? roomFor(discs) <= TAB_LINE : isEven || isTight;
    this.makeLines(haveRoom ? [] : [...own, ...discs]);
  }

  /** Round tabs stand on the scene beside its name. When they would cover that, it moves above them. */
  private clearScene(discs: readonly ToggleButton[]): void {
    const { sceneView, tabScroller: scroller } = this;
    if (sceneView?.skinState !== 'aside' || !scroller) return;
    if (roomFor(discs) <= BESIDE_NAME) return;
    sceneView.skinState = 'lifted';
    sceneView.height -= scroller.height - DOT_ROOM - ABOVE_DISCS;
    sceneView.show({});
  }

  /** Few tabs need no arrows. More can come while the frame is open. */
  private makeArrows(): void {
    const { tabScroller: scroller, leftBtn: back, rightBtn: on } = this;
    if (this.arrows || !scroller || !back || !on) return;
    if (this.listed.length <= FITTING && !this.lines.length) return;
    this.arrows = new ArrowList({ scroller, back, on, dot: (tab) => tab.visible && !!tab.icon });
  }

  /** Each line is full, but for what shows of its neighbours: the first and the last have one at one side only. */
  private makeLines(buttons: readonly ToggleButton[]): void {
    this.leaveArrowRoom(buttons.length > 0 && this.leftBtn ? ARROW_ROOM : 0);
    const width = TAB_LINE - 2 * this.arrowRoom;
    const gap = gapOf(buttons[0]);
    this.lines = linesOf(buttons, width - 2 * PEEK);
    for (const [index, line] of this.lines.entries()) {
      const isEnd = index === 0 || index === this.lines.length - 1;
      const room = width - (isEnd ? 1 : 2) * PEEK - (line.length - 1) * gap;
      const rest = (room - line.reduce((sum, button) => sum + textWidth(button), 0)) / line.length;
      for (const button of line) button.explicitWidth = Math.floor(textWidth(button) + rest);
    }
  }

  private leaveArrowRoom(room: number): void {
    const { tabScroller: scroller } = this;
    if (!scroller || room === this.arrowRoom) return;
    scroller.left = (scroller.left ?? LINE_LEFT) + room - this.arrowRoom;
    scroller.right = (scroller.right ?? 0) + room - this.arrowRoom;
    this.arrowRoom = room;
  }

  override dispose(): void {
    if (this.destory) return;
    this.toggles.dispose();
    this.arrows?.dispose();
    // The view on show first ends with the frame: it is still to be seen as that closes.
    super.dispose();
    for (const view of this.views.values()) GObj.disposeObject(view);
    this.views.clear();
    this.currView = null;
  }

  private get currTab(): Tab | undefined {
    return this.tabs[this.toggles.selectedIndex];
  }

  private get firstOpen(): number {
    return this.tabs.findIndex((tab) => tab.view && isTabListed(tab) && isTabOpen(this.id, tab));
  }

  /** In the form of the frame's family. */
  protected createButton(_tab: Tab, button = new ToggleButton()): ToggleButton {
    const family = this.tabGroup?.palette as FamilyName | undefined;
    button.kind = family ? `${family}Tab` : 'tab';
    return button;
  }

  /** A tab that would refuse the tap calls nobody. */
  private dotOf(tab: Tab): Dot | undefined {
    const { dot } = tab;
    return (
      dot && {
        on: this.buttonOf(tab),
        rule: () => isTabOpen(this.id, tab) && dot.rule(),
        events: [...new Set([...GATE_EVENTS, ...(dot.events ?? [])])],
      }
    );
  }

  private dropTab({ id, button }: Tab): void {
    const fields = this as unknown as Record<string, ToggleButton | undefined>;
    fields[button]?.dispose();
    delete fields[button];
    const view = this.views.get(id);
    this.views.delete(id);
    if (view === this.currView) this.currView = null;
    GObj.disposeObject(view);
  }

  private buttonOf(tab: Tab): ToggleButton {
    const { button, label } = tab;
    const fields = this as unknown as Record<string, ToggleButton | undefined>;
    let part = fields[button];
    if (!part) {
      part = this.createButton(tab);
      fields[button] = part;
      this.tabGroup?.addChild(part);
    }
    if (label && !part.label) part.label = Language.getString(label);
    part.completeSkin();
    const { artImg } = part as { artImg?: Image };
    if (artImg) artImg.source ??= `icons/tab/${tab.sign ?? tab.id}.png`;
    return part;
  }

  private __changingHandler(event: EngineEvent<number>): void {
    if (!this.mayShow(this.tabs[event.data])) event.preventDefault();
  }

  /** A tab that leads to a screen of its own does so at once. */
  private mayShow(tab: Tab): boolean {
    const mayShow = mayShowTab(this.id, tab);
    if (mayShow) tab.opens?.();
    return mayShow && !tab.opens;
  }

  private async __selectedChangeHandler(): Promise<void> {
    const tab = this.currTab;
    if (!tab?.view) return;
    this.revealButton(this.buttonOf(tab));
    this.arrows?.update();
    if (this.landImg instanceof TabLand) this.landImg.showTab(tab.index);
    this.tabShown(tab);
    try {
      const type = this.views.has(tab.id) ? null : await loadClass(tab.view, tab.id);
      // Meanwhile another tab may have been chosen, or the frame closed.
      if (tab.id !== this.currTab?.id || this.destory) return;
      App.socket.asking(() => {
        if (type && !this.views.has(tab.id)) this.views.set(tab.id, this.createView(type, tab));
        const view = this.views.get(tab.id) as TabView;
        this.showView(view);
        return view;
      });
    } catch (error) {
      zup.warn(`The tab ${tab.id} could not be shown.`, error);
      if (this.destory) return;
      tellNotLoaded(error);
      // The page that is still in view keeps its tab, so that this one can be tapped again.
      if (tab.id !== this.currTab?.id) return;
      this.params = [];
      this.toggles.selectedIndex = this.tabs.findIndex(({ id }) => this.views.get(id) === this.currView);
    }
  }

  /** A view fills the room for it, unless it has a place of its own. */
  protected createView(type: new () => TabView, _tab: Tab): TabView {
    const view = GObj.create(type);
    const placed = view.horizontalCenter !== undefined || view.left !== undefined;
    if (this.viewGroup && !placed) Object.assign(view, { left: 0, right: 0, top: 0, bottom: 0 });
    if (view.isShort) view.minHeight = SHORTEST;
    return view;
  }

  /** A tab was chosen; its view may still be on its way. */
  protected tabShown(_tab: Tab): void {}

  /** Brings the line of a tab into sight. */
  revealButton(button: ToggleButton): void {
    const scroller = this.tabScroller;
    if (!scroller?.stage) {
      scroller?.once(Events.ADDED_TO_STAGE, () => this.revealButton(button));
      return;
    }
    // The frame may have come just now.
    scroller.stage.layoutNow();
    const line = this.lines.find((buttons) => buttons.includes(button)) ?? [button];
    const last = line[line.length - 1];
    const middle = (line[0].x + last.x + last.width) / 2;
    scroller.scrollH = Math.min(Math.max(middle - scroller.width / 2, 0), scroller.maxScrollH);
  }

  /** Puts the view of the chosen tab into its place. */
  protected showView(view: TabView): void {
    if (view !== this.currView) {
      const isFirst = !this.currView;
      this.currView?.removeFromParent();
      this.currView = view;
      (this.viewGroup ?? this).addChild(view);
      endBelow(this, !!view.isShort);
      if (!isFirst) tabComes(view, this.tabIndex > this.lastIndex ? 1 : -1);
      this.lastIndex = this.tabIndex;
    }
    const params = this.params;
    this.params = [];
    if (params.length) view.preData?.(...params);
  }
}

const textWidth = ({ labelDisplay }: ToggleButton) => labelDisplay?.textWidth ?? 0;

const gapOf = (button?: ToggleButton) => (button?.kind === 'realmTab' ? DISC_GAP : TAB_GAP);

/** What a tab takes of its line, with the gap after it. */
const needOf = (button: ToggleButton) =>
  button.kind === 'realmTab'
    ? Math.max(textWidth(button) + DISC_RIM, LEAST_DISC) + DISC_GAP
    : textWidth(button) + 2 * PADDING + TAB_GAP;

const roomFor = (buttons: readonly ToggleButton[]) =>
  buttons.reduce((sum, button) => sum + needOf(button), 0);

/** Tabs in as few lines as they need, which are about equally full: none stands alone while its neighbours crowd. */
function linesOf(buttons: readonly ToggleButton[], room: number): ToggleButton[][] {
  const needs = buttons.map(needOf);
  /** The best lines for the first one, the first two and so on. */
  const best: { cost: number; lines: ToggleButton[][] }[] = [{ cost: 0, lines: [] }];
  for (let end = 1; end <= buttons.length; end++) {
    let width = -gapOf(buttons[0]);
    for (let start = end - 1; start >= 0; start--) {
      width += needs[start];
      if (width > room && start < end - 1) break;
      const place = best[start].lines.length;
      const cost = best[start].cost + ONE_MORE_LINE + width ** 2 * (1 + place * FIRST_FULLER);
      if (best[end] && best[end].cost <= cost) continue;
      best[end] = { cost, lines: [...best[start].lines, buttons.slice(start, end)] };
    }
  }
  return best[buttons.length].lines;
}
