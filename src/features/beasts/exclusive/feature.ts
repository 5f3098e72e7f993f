/*
 * Registers the exclusive cards with the program: their manager as App.exclusive, their growth and
 * dot rules, their windows, and the shop's button in the top bar. Windows and tabs are loaded
 * through import() when they are asked for. Whenever goods are counted, the manager is handed the
 * held amount of each tid concerned.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { gate } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { heldCount } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { isSold } from '#platform/game/isSold';
import { ExclusiveManager } from './ExclusiveManager.ts';
import { exclusiveCards } from './growth.ts';
import { exclusiveRules } from './rules.ts';
import { TopExclusiveShopBtn } from './TopExclusiveShopBtn.ts';

declare module '#core/App' {
  interface Services {
    exclusive: ExclusiveManager;
  }
}

/**
 * Key of the shop window in frames, tabs and openMain, which must agree.
 */
const SHOP = 'ExclusiveShopFrame';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    /**
     * Spelled as in rules.ts and in the dot of the entry below; the three change together.
     */
    checExclusiveShop(): boolean;
    checkExclusiveItemRed(type: number): boolean;
  }
}

export default defineFeature({
  services: { exclusive: ExclusiveManager },
  growth: { exclusiveCards },
  rules: exclusiveRules,
  goodsCounted(tids) {
    for (const tid of tids) ExclusiveManager.instance.upgradeGoodsNum(tid, heldCount(tid));
  },
  goodsHomes: { 3013: UIConst.EXCLUSIVE },
  frames: {
    [UIConst.EXCLUSIVE]: () => import('./ExclusiveFrame.ts'),
    [SHOP]: () => import('./ExclusiveShopFrame.ts'),
  },
  tabs: {
    [SHOP]: [
      {
        id: 'ExclusiveShopView',
        label: 'exclusive_shop_cards',
        view: () => import('./ExclusiveShopView.ts'),
      },
      {
        id: 'ExclusiveShopBView',
        label: 'exclusive_shop_bundles',
        gates: () => [gate(isSold)],
        view: () => import('./ExclusiveShopBView.ts'),
      },
    ],
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.EXCLUSIVE_SHOP,
      place: 490,
      label: 'exclusive_shop_entry',
      open: () => void App.ui.openMain(SHOP),
      // The same switch stands in checkExclusiveRed, so a closed feature has neither this button
      // nor the cards' dot.
      show: () => SwitchHelps.openExclusiveframe.isOpen(),
      dot: 'checExclusiveShop',
      events: [GEvent.EXCLUSIVE_INFO_UPDATE, GEvent.GOODS_UPDATE, GEvent.SWITCH_CHANGE],
      button: TopExclusiveShopBtn,
    },
  ],
});
