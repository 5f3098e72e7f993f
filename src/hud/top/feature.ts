import { defineFeature } from '#core/contributions';
import { columnEntries } from './columnEntries.ts';
import { TopRightBar } from './TopRightBar.ts';
import { TopToolsBar } from './TopToolsBar.ts';
import { topEntries } from './topEntries.ts';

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
  entries: [...topEntries, ...columnEntries],
});
