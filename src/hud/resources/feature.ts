/*
 * Contributes two bars, a service that looks up the one ResourcesBar, and a popup whose module is
 * imported when first needed.
 */
import { defineFeature } from '#core/contributions';
import { FuncPreviewBar } from './FuncPreviewBar.ts';
import { ResourcesBar } from './ResourcesBar.ts';

declare module '#core/App' {
  interface Services {
    resourcesBar: ResourcesBar;
  }
}

export default defineFeature({
  bars: { ResourcesBar, FuncPreviewBar },
  services: { resourcesBar: () => ResourcesBar.instance },
  popups: { TestPopListUI: () => import('./TestPopListUI.ts') },
});
