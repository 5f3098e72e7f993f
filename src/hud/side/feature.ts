/*
 * Registers both side columns with the game: the two classes, getters that fetch each instance
 * when asked, and the rows of the right column.
 */
import { defineFeature } from '#core/contributions';
import { LeftToolBar } from './LeftToolBar.ts';
import { RightToolsBar } from './RightToolsBar.ts';
import { rightEntries } from './rightEntries.ts';

declare module '#core/App' {
  interface Services {
    leftToolBar: LeftToolBar;
    rightToolsBar: RightToolsBar;
  }
}

export default defineFeature({
  bars: { LeftToolBar, RightToolsBar },
  services: { leftToolBar: () => LeftToolBar.instance, rightToolsBar: () => RightToolsBar.instance },
  entries: rightEntries,
});
