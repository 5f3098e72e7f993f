/*
 * Joins the five elements to the rest of the game: their manager, message proxy, two growths, red
 * dot rules and the tab in the role window. The view is imported when its tab asks for it.
 */
import { defineFeature } from '#core/contributions';
import { heldCount } from '#core/goods/held';
import { UIConst } from '#core/tables/UIConst';
import { roleTabs } from '../../character/role/roleTabs.ts';
import { DarkFiveManager } from './DarkFiveManager.ts';
import { DarkFiveMsgProxy } from './DarkFiveMsgProxy.ts';
import { elements, wheel } from './growth.ts';
import { darkFiveRules } from './rules.ts';

declare module '#core/App' {
  interface Services {
    darkFive: DarkFiveManager;
  }
}

export default defineFeature({
  services: { darkFive: DarkFiveManager },
  proxies: [DarkFiveMsgProxy],
  growth: { darkFive: elements, darkFiveWheel: wheel },
  rules: darkFiveRules,
  // Hands over the whole count held now, not the difference, so a repeated call does no harm.
  goodsCounted(tids) {
    for (const tid of tids) DarkFiveManager.instance.upgradeGoodsNum(tid, heldCount(tid));
  },
  goodsHomes: { 3011: 'DarkFiveView' },
  tabs: {
    [UIConst.ROLE]: [{ ...roleTabs.darkFive, id: 'DarkFiveView', view: () => import('./DarkFiveView.ts') }],
  },
});
