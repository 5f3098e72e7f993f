/*
 * Registers the manager as a service and the popup by its name; the popup's module is loaded
 * through a dynamic import.
 */
import { defineFeature } from '#core/contributions';
import { OfflineRevenueManager } from './OfflineRevenueManager.ts';

declare module '#core/App' {
  interface Services {
    offlineRevenue: OfflineRevenueManager;
  }
}

export default defineFeature({
  services: { offlineRevenue: OfflineRevenueManager },
  popups: { OfflineRevenueFrame: () => import('./OfflineRevenueFrame.ts') },
});
