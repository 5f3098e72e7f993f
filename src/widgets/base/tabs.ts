import { App } from '#core/App';
import { contributions } from '#core/contributions';
import { type Gate, passes } from '#core/gates/passes';
import type { DisplayObject } from '#engine';
import type { DotRule } from './dots.ts';

/** What a tab shows. It is made when the tab is first chosen. */
export interface TabView extends DisplayObject {
  preData?(...values: unknown[]): void;
}

export interface Tab {
  /** The tab's own id: `App.ui.open` opens its frame with this tab. */
  id: string;
  /** The number by which the frame's callers name the tab, and its place among the others. */
  index: number;
  /** The frame's field that holds the button. When the skin has no such part, one is made for it. */
  button: string;
  /** The key of the button's text. */
  label?: string;
  view: () => Promise<new () => TabView>;
  /** While one without words is closed the tab is hidden; one that says why refuses the tap. */
  gates?: () => (Gate | false)[];
  dot?: DotRule;
}

declare module '#core/contributions' {
  interface Feature {
    /** Tabs by the id of their frame, which may belong to another feature. */
    tabs?: Record<string, Tab[]>;
  }
}

/** The tabs of a frame, from all features, in their order. */
export function tabsOf(frame: string): Tab[] {
  return contributions('tabs')
    .flatMap((record) => record[frame] ?? [])
    .sort((a, b) => a.index - b.index);
}

export function isTabHidden({ gates }: Tab): boolean {
  return (gates?.() ?? []).some((gate) => gate && !gate.refuse && !gate.test());
}

/** The same as `mayShowTab`, without a word to the player. */
export function isTabOpen(frame: string, { index, gates }: Tab): boolean {
  return App.uiset.mayShowTab(frame, index, false) && (gates?.() ?? []).every((gate) => !gate || gate.test());
}

/** Whether the tab may be shown. If not, the player reads why. */
export function mayShowTab(frame: string, { index, gates }: Tab): boolean {
  return App.uiset.mayShowTab(frame, index) && passes(...(gates?.() ?? []));
}

/** Makes every tab known by its id. */
export function registerTabs(): void {
  const tabs = new Map<string, { frame: string; tab: Tab }>();
  for (const frame of new Set(contributions('tabs').flatMap(Object.keys))) {
    for (const tab of tabsOf(frame)) {
      tabs.set(tab.id, { frame, tab });
      App.uiset.addView({ id: tab.id, fid: frame, index: tab.index });
    }
  }
  App.uiset.setOpenViewCheck((id) => {
    const found = tabs.get(id);
    return !found || (App.uiset.mayOpen(found.frame) && mayShowTab(found.frame, found.tab));
  });
}

/** Shows a tab by its id, also when its frame is open already. */
export function showTab(id: string, ...params: unknown[]): void {
  const view = App.uiset.getView(id);
  const frame = view && App.ui.getUIById(view.fid);
  if (view && frame?.$updateTab) frame.$updateTab(view, ...params);
  else App.ui.open(id, ...params);
}
