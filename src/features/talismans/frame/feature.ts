/*
 * Registers the talisman feature: its manager, message proxy, growth, red dot rule, frame and the
 * tab of legends. The type declarations beside it make App.talisman and the rule known to the rest
 * of the program.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { legends } from './legends.ts';
import { talismanRules } from './rules.ts';
import { TalismanManager } from './TalismanManager.ts';
import { TalismanMsgProxy } from './TalismanMsgProxy.ts';
import { talismanTabs } from './talismanTabs.ts';

declare module '#core/App' {
  interface Services {
    talisman: TalismanManager;
  }
}

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkTalismanLegend(): boolean;
  }
}

export default defineFeature({
  services: { talisman: TalismanManager },
  proxies: [TalismanMsgProxy],
  growth: { legends },
  rules: talismanRules,
  frames: { [UIConst.TALISMAN]: () => import('./TalismanFrame.ts') },
  tabs: {
    [UIConst.TALISMAN]: [
      {
        ...talismanTabs.legend,
        id: 'TalismanLegendView',
        // Imported on demand, so registering the tab doesn't load the view.
        view: () => import('./TalismanLegendView.ts'),
      },
    ],
  },
});
