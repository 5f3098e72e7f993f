/*
 * Adds the market's two tabs to the auction window and registers its two dialogs by name, each
 * loaded by a dynamic import only when its function is called.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import './parts.ts';

export default defineFeature({
  tabs: {
    [UIConst.AUCTION]: [
      { id: 'VenDueView', index: 2, label: 'trade_tab', view: () => import('./VenDueView.ts') },
      { id: 'VenDueSaleView', index: 3, label: 'trade_stall', view: () => import('./VenDueSaleView.ts') },
    ],
  },
  popups: {
    VenDueBagView: () => import('./VenDueBagView.ts'),
    VenDueBidPopUi: () => import('./VenDueBidPopUi.ts'),
  },
});
