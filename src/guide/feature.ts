import { defineFeature } from '#core/contributions';
import { GuideManager } from './GuideManager.ts';

declare module '#core/App' {
  interface Services {
    guide: GuideManager;
  }
}

export default defineFeature({
  services: { guide: GuideManager },
  setup() {
    // It must hear of the first tasks.
    GuideManager.instance;
  },
});
