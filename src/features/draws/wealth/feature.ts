/*
 * Ties the dish to the rest of the program: its service, messages, screen, red point rule, guide
 * and top bar entry. The entry shows while a pool is open to the player, and its dot asks
 * isDishRed. The screen is loaded on demand, while the import of parts.ts runs at once for its
 * effect, registering the item parts.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { chapter } from '#core/gates/gates';
import { opener } from '#core/gates/opener';
import { unless } from '#core/gates/passes';
import { HELD_EVENTS } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { Deed } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { NoviceWealthDish } from './NoviceWealthDish.ts';
import { chapterOf, checkTalismanPoint, isDishRed, isPoolShown } from './rules.ts';
import { POOLS, WealthDishManager } from './WealthDishManager.ts';
import { WealthDishMsgProxy } from './WealthDishMsgProxy.ts';
import './parts.ts';

/**
 * Gives App.wealthDish its type; the class behind it is named under services below, with the same
 * key.
 */
declare module '#core/App' {
  interface Services {
    wealthDish: WealthDishManager;
  }
}

/**
 * One shown pool is enough, and the first can be shown through VIP level alone.
 */
const isOffered = () => POOLS.some(isPoolShown);

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkTalismanPoint(type: 1 | 2 | 3): boolean;
  }
}

export default defineFeature({
  services: { wealthDish: WealthDishManager },
  proxies: [WealthDishMsgProxy],
  frames: { [UIConst.WEALTH_DISH]: () => import('./WealthDishFrame.ts') },
  rules: { checkTalismanPoint },
  ways: {
    openWealthDish: opener(UIConst.WEALTH_DISH, () => [unless(isOffered, chapter(chapterOf(POOLS[0])))]),
  },
  guides: { ID_WEALTHDISH: NoviceWealthDish },
  fulfilments: { [Deed.DRAW]: { screen: UIConst.WEALTH_DISH, when: isDishRed } },
  jumps: { [way.dish]: () => App.ui.openMain(UIConst.WEALTH_DISH) },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.WEALTH_DISH,
      place: 30,
      label: 'dish_entry',
      open: UIConst.WEALTH_DISH,
      show: isOffered,
      dot: isDishRed,
      events: [GEvent.WEALTH_DISH_UPDATE, ...HELD_EVENTS],
    },
  ],
});
