/*
 * Registers the dock as a bar and offers its shared instance as App.mainToolBar, typed through
 * Services.
 */
import { defineFeature } from '#core/contributions';
import { MainToolBar } from './MainToolBar.ts';

declare module '#core/App' {
  interface Services {
    mainToolBar: MainToolBar;
  }
}

export default defineFeature({
  bars: { MainToolBar },
  services: { mainToolBar: () => MainToolBar.instance },
});
