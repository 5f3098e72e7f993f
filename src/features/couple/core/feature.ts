/*
 * Puts the couple's manager at `App.cp`, adds its message proxy, and offers the way `openCP`,
 * which opens the couple's window only if `checkOpenCP` allows it.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { CpManager } from './CpManager.ts';
import { CpMsgProxy } from './CpMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    cp: CpManager;
  }
}

export default defineFeature({
  services: { cp: CpManager },
  proxies: [CpMsgProxy],
  ways: {
    openCP: () => {
      if (App.godScript.checkOpenCP(true)) App.ui.openMain(UIConst.CPFRAME, 0);
    },
  },
});
