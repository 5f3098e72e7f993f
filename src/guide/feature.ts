import { defineFeature } from '#core/contributions';
import { GuideManager } from './GuideManager.ts';

declare module '#core/App' {
  interface Services {
    guide: GuideManager;
  }
}

declare module '#core/text/textKeys' {
  interface TextKeys {
    guide_taps_itself: 1;
    new_plot_go_on: 0;
    new_plot_text: 1;
    new_plot_title: 0;
  }
}

export default defineFeature({
  services: { guide: GuideManager },
  setup() {
    // It must hear of the first tasks.
    GuideManager.instance;
  },
});
