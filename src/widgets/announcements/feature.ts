/*
 * Offers the announcements as `App.announcements`, typed by the declaration below, and a popup
 * whose module loads on demand.
 */
import { defineFeature } from '#core/contributions';
import { Announcements } from './Announcements.ts';

declare module '#core/App' {
  interface Services {
    announcements: Announcements;
  }
}

export default defineFeature({
  services: { announcements: Announcements },
  popups: { FuncNewOpenView: () => import('./FuncNewOpenView.ts') },
});
