import { defineFeature } from '#core/contributions';
import { OfflineRevenueManager } from './OfflineRevenueManager.ts';

declare module '#core/App' {
  interface Services {
    offlineRevenue: OfflineRevenueManager;
  }
}

declare module '#core/text/textKeys' {
  interface TextKeys {
    offline_gold_card: 0;
    offline_point_card: 0;
  }
}

export default defineFeature({
  services: { offlineRevenue: OfflineRevenueManager },
  popups: { OfflineRevenueFrame: async () => (await import('./OfflineRevenueFrame.ts')).OfflineRevenueFrame },
});
