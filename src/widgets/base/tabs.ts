import { App } from '#core/App';
import { contributedLists } from '#core/contributions';
import { areOpen, type Gate, passes } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import type { Load } from '#core/loadClass';
import { onceFor } from '#core/onceFor';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import type { DisplayObject } from '#engine';
import type { DotRule } from './dots.ts';

/** What a tab shows. It is made when the tab is first chosen. */
export interface TabView extends DisplayObject {
  preData?(...values: unknown[]): void;
  /** A short page has its frame end below it, where others fill the frame. */
  readonly isShort?: boolean;
}

export interface TabRow {
  /** The tab's own id, the name of its class: `App.ui.open` opens its frame with this tab. */
  id: string;
  /** The number by which callers name the tab, and its place among the others. Without it, it follows the row above. */
  index?: number;
  /** The frame's field that holds the button, if the skin brings one or a lesson asks for it by this name. */
  button?: string;
  /** The key of the button's text. */
  label?: TextKey;
  /** An icon by its name, for frames whose tabs are signs on the scene. */
  sign?: string;
  view?: Load<new () => TabView>;
  /** In place of a view: the way to a screen of its own. The tab on show stays. */
  opens?: () => void;
  /** While one without words is closed the tab is hidden; one that says why refuses the tap. */
  gates?: () => (Gate | false)[];
  /** It has no button in the line now: only who asks for its number gets there. */
  unlisted?: () => boolean;
  dot?: DotRule;
}

export type Tab = TabRow & Required<Pick<TabRow, 'index' | 'button'>>;

declare module '#core/contributions' {
  interface Feature {
    /** Tabs by the id of their frame, which may belong to another feature. */
    tabs?: Record<string, TabRow[]>;
  }
}

const inOrder = onceFor((rows: TabRow[]): readonly Tab[] => {
  let next = 0;
  const tabs = rows.map((row) => {
    const index = row.index ?? next;
    next = index + 1;
    return { button: `${row.id}Btn`, ...row, index };
  });
  return tabs.sort((a, b) => a.index - b.index);
});

/** The tabs of a frame, from all features, in their order. */
export function tabsOf(frame: string): readonly Tab[] {
  const rows = contributedLists('tabs')[frame];
  return rows ? inOrder(rows) : [];
}

export function isTabHidden({ gates }: Tab): boolean {
  return (gates?.() ?? []).some((gate) => gate && !gate.refuse && !gate.test());
}

/** It has its button in the line. */
export const isTabListed = (tab: Tab): boolean => !isTabHidden(tab) && !tab.unlisted?.();

/** The same as `mayShowTab`, without a word to the player. */
export function isTabOpen(frame: string, { index, gates }: Tab): boolean {
  return App.uiset.mayShowTab(frame, index, false) && areOpen(...(gates?.() ?? []));
}

/** For the button that leads to a frame: whether the dot of any open tab is lit. */
export function isAnyTabRed(frame: string): boolean {
  return tabsOf(frame).some((tab) => tab.dot && isTabOpen(frame, tab) && tab.dot.rule());
}

/** After which `isAnyTabRed` may answer otherwise. */
export function tabEvents(frame: string): string[] {
  return [...new Set(tabsOf(frame).flatMap(({ dot }) => dot?.events ?? []))];
}

/** Whether the tab may be shown. If not, the player reads why. */
export function mayShowTab(frame: string, { index, gates }: Tab): boolean {
  return App.uiset.mayShowTab(frame, index) && passes(...(gates?.() ?? []));
}

/** Whether a frame has anything to show to the player. */
export function hasOpenTab(frame: string): boolean {
  return tabsOf(frame).some((tab) => isTabOpen(frame, tab));
}

/** Makes every tab known by its id. */
export function registerTabs(): void {
  const tabs = new Map<string, { frame: string; tab: Tab }>();
  for (const frame of Object.keys(contributedLists('tabs'))) {
    for (const tab of tabsOf(frame)) {
      tabs.set(tab.id, { frame, tab });
      App.uiset.addView({ id: tab.id, fid: frame, index: tab.index });
    }
  }
  App.uiset.setOpenViewCheck((id) => {
    const { frame, tab } = tabs.get(id) ?? {};
    if (!frame || !tab) return true;
    const gates = () => (tab.gates?.() ?? []).map((one) => one && { refuse: tellClosed, ...one });
    return App.uiset.mayOpen(frame) && mayShowTab(frame, { ...tab, gates });
  });
}

/** Nobody sees a button of a hidden tab, but a way may lead there that the player has been told of. */
const tellClosed = () => msgTip(Language.getString('public036'));
