/*
 * Ties the dragon into the game: his data, page, popups, shop tab, red dots and the button in the
 * top bar. The views are imported only when they are opened, while activities and proxy are there
 * from the start.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { gate } from '#core/gates/passes';
import { HELD_EVENTS } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { dragonShop, hoardDragon, shopOfToday } from './activities.ts';
import { HoardDragonMsgProxy } from './HoardDragonMsgProxy.ts';

/**
 * The same name serves the loader below and the button that opens the page.
 */
const FRAME = 'HoardDragonFrame';

export default defineFeature({
  proxies: [HoardDragonMsgProxy],
  activities: [hoardDragon, dragonShop],
  // Values until the first news arrives; the proxy then overwrites them.
  funny: () => ({ dragonNum: 0, dragonResults: [] }),
  frames: { [FRAME]: () => import('./HoardDragonFrame.ts') },
  popups: {
    HoardDragonPrePop: () => import('./HoardDragonPrePop.ts'),
    HoardDragonRankPop: () => import('./HoardDragonRankPop.ts'),
    HoardDragonResultFrame: () => import('./HoardDragonResultFrame.ts'),
  },
  tabs: {
    [UIConst.EXCHANGESHOP]: [
      {
        id: 'HoardDragonShopView',
        index: 4,
        button: 'dragonBtn',
        label: 'dragon_shop',
        view: () => import('./HoardDragonShopView.ts'),
        // No shop today, no tab.
        gates: () => [gate(() => !!shopOfToday())],
        dot: {
          // Leads to the rule defined further down, which needs a shop of today as well as a lit
          // activity.
          rule: () => RedPointUtils.checkDragonShop(),
          events: [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, ...HELD_EVENTS],
        },
      },
    ],
  },
  rules: { checkDragonShop: () => !!shopOfToday() && App.funny.isLit(dragonShop) },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.HOARD_DRAGON,
      place: 650,
      label: 'dragon_entry',
      open: () => App.ui.openMain(FRAME),
      activity: hoardDragon,
      events: [GEvent.GOODS_UPDATE],
    },
  ],
});
