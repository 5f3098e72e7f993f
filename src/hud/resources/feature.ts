import { defineFeature } from '#core/contributions';
import { FuncPreviewBar } from './FuncPreviewBar.ts';
import { ResourcesBar } from './ResourcesBar.ts';

declare module '#core/App' {
  interface Services {
    resourcesBar: ResourcesBar;
  }
}

declare module '#core/text/textKeys' {
  interface TextKeys {
    bar_preview: 0;
    bar_rank: 1;
  }
}

export default defineFeature({
  bars: { ResourcesBar, FuncPreviewBar },
  services: { resourcesBar: () => ResourcesBar.instance },
  popups: { TestPopListUI: async () => (await import('./TestPopListUI.ts')).TestPopListUI },
});
