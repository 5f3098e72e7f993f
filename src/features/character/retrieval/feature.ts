/*
 * Registers the service that holds the backlog, its message proxy, the rule for its dot and its
 * tab on the TURNPALL frame. The page itself is loaded by import() when the tab's view function is
 * called, so it adds nothing to the start.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { isFrameOpen } from '#core/gates/frameCheck';
import { UIConst } from '#core/tables/UIConst';
import { turnupTabs } from '../ladders/turnupTabs.ts';
import { FindBackManager } from './FindBackManager.ts';
import { FindBackMsgProxy } from './FindBackMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    findBack: FindBackManager;
  }
}

export default defineFeature({
  services: { findBack: FindBackManager },
  proxies: [FindBackMsgProxy],
  rules: {
    // No dot leads to a screen that is still closed.
    checkFindBack: () => App.findBack.findBackData.length > 0 && isFrameOpen(UIConst.TURNPALL),
  },
  tabs: {
    [UIConst.TURNPALL]: [
      { ...turnupTabs.findBack, id: 'FindBackView', view: () => import('./FindBackView.ts') },
    ],
  },
});
