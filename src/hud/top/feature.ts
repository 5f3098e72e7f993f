/*
 * Registers both top bars, offers their single instances as services on App, and loads the popup
 * for groups only when it is asked for.
 */
import { defineFeature } from '#core/contributions';
import { TopRightBar } from './TopRightBar.ts';
import { TopToolsBar } from './TopToolsBar.ts';

declare module '#core/App' {
  interface Services {
    topRightBar: TopRightBar;
    topToolsBar: TopToolsBar;
  }
}

export default defineFeature({
  bars: { TopToolsBar, TopRightBar },
  services: { topToolsBar: () => TopToolsBar.instance, topRightBar: () => TopRightBar.instance },
  popups: { TopButtonGroup: () => import('./TopButtonGroup.ts') },
});
