/*
 * Registers the box rules, the four popups and the warehouse tab of the bag, each view with an
 * import that runs only when it is called.
 */
import { defineFeature } from '#core/contributions';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { UIConst } from '#core/tables/UIConst';
import { boxRules } from './rules.ts';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkOneFragmentCanCompose(goods: GoodsInfo): boolean;
  }
}

export default defineFeature({
  rules: boxRules,
  popups: {
    // The keys are the names that popupByName is called with.
    TreasureBoxFrame: () => import('./TreasureBoxFrame.ts'),
    TurnUpBoxFrame: () => import('./TurnUpBoxFrame.ts'),
    MysteryBoxFrame: () => import('./MysteryBoxFrame.ts'),
    RedBagFrame: () => import('./RedBagFrame.ts'),
  },
  tabs: {
    [UIConst.BAG]: [
      { id: 'WarHouseView', index: 4, label: 'boxes_warehouse', view: () => import('./WarHouseView.ts') },
    ],
  },
});
