import type { DisplayObject } from '#engine';
import { MainToolBar } from './MainToolBar.ts';

/** Leaves the dock's buttons on top of a panel that lies beside it. */
export function beneathDock(panel: DisplayObject): void {
  const dock = MainToolBar.instance;
  const { parent } = panel;
  if (!parent || dock.parent !== parent) return;
  const place = parent.getChildIndex(dock);
  if (parent.getChildIndex(panel) > place) parent.setChildIndex(panel, place);
}
