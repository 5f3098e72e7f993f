import type { List, Scroller } from '#engine';

/** Scrolls a line so that whoever is chosen is in sight, wherever in it. */
export function intoSight(scroller: Scroller, { selectedIndex, dataProvider }: List): void {
  const last = Math.max((dataProvider?.length ?? 0) - 1, 1);
  scroller.scrollH = (scroller.maxScrollH * Math.max(selectedIndex, 0)) / last;
}
