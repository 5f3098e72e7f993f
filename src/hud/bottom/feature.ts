/*
 * Contributes the bottom bar, and a service that fetches its instance only when asked.
 */
import { defineFeature } from '#core/contributions';
import { BottomToolsBar } from './BottomToolsBar.ts';

declare module '#core/App' {
  interface Services {
    bottomToolsBar: BottomToolsBar;
  }
}

export default defineFeature({
  bars: { BottomToolsBar },
  services: { bottomToolsBar: () => BottomToolsBar.instance },
});
