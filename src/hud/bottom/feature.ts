import { defineFeature } from '#core/contributions';
import { BottomToolsBar } from './BottomToolsBar.ts';

declare module '#core/App' {
  interface Services {
    bottomToolsBar: BottomToolsBar;
  }
}

declare module '#core/text/textKeys' {
  interface TextKeys {
    bar_by_hand: 0;
    bar_by_itself: 0;
  }
}

export default defineFeature({
  bars: { BottomToolsBar },
  services: { bottomToolsBar: () => BottomToolsBar.instance },
});
