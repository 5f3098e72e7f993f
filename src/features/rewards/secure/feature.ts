import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { LeisureManager } from './LeisureManager.ts';
import { LeisureMsgProxy } from './LeisureMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    leisure: LeisureManager;
  }
}

/** The questions are asked, or their reward waits. A server that never told of them asks none. */
const isOffered = () => !!App.leisure.secureInfo && App.leisure.secureInfo.status !== 2;

export default defineFeature({
  services: { leisure: LeisureManager },
  proxies: [LeisureMsgProxy],
  popups: { SecurePopUi: () => import('./SecurePopUi.ts') },
  tabs: {
    [UIConst.REWARDHALL]: [
      {
        id: 'SecureView',
        index: 14,
        label: 'secure_tab',
        view: () => import('./SecureView.ts'),
        gates: () => [{ test: isOffered }],
        dot: { rule: isOffered, events: [GEvent.SECURE_INFO] },
      },
    ],
  },
  rules: { checkNewSecure: isOffered },
});
