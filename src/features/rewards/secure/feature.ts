import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';

/** The questions are asked, or their reward waits. A server that never told of them asks none. */
const isOffered = () => !!App.leisure.secureInfo && App.leisure.secureInfo.status !== 2;

export default defineFeature({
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
