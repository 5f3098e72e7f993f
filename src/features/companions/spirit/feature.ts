/*
 * Registers everything the spirits add to the program: the manager, the message proxy, three
 * growths, the dot rules, an icon helper and a tab on the role page. The module declarations make
 * the added names known to the type checker, while defineFeature supplies the values behind them.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { IconManager } from '#widgets/base/IconManager';
import { roleTabs } from '../../character/role/roleTabs.ts';
import { spiritEquip, spiritEvolution, spiritSuit } from './growth.ts';
import { PAGES } from './pages.ts';
import { spiritRules } from './rules.ts';
import { SpiritManager } from './SpiritManager.ts';
import { SpiritMsgProxy } from './SpiritMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    spirit: SpiritManager;
  }
}

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkSpiritStarRedpoint(subType: number): boolean;
    checkSpiritUpAllRedPoint(): boolean;
    checkSpiritUpOneRedPoint(subType: number): boolean;
    checkSpiritUpRedpoint(): boolean;
    checkSpiritEquipRedpoint(subType: number): boolean;
    /**
     * With the flag set, only pieces that are not yet worn are looked at.
     */
    checkSpiritSuitEquipRedpoint(subType: number, flag?: 1): boolean;
    checkSpiritSuitRedpoint(subType: number): boolean;
  }
}

/**
 * The tab's events are collected from all pages and passed through a Set, since several pages
 * listen to the same ones.
 */
export default defineFeature({
  services: { spirit: SpiritManager },
  proxies: [SpiritMsgProxy],
  growth: { spiritEvolution, spiritEquip, spiritSuit },
  rules: spiritRules,
  icons: {
    // The prefix picks between two pictures of a suit: without one the path is spirit/ and the
    // tid, with 'skill_' it is the picture for the skill.
    getSpiritIcon: (suit, prefix = '') => IconManager.getGoodsIconURL(`spirit/${prefix}${suit}`),
  },
  tabs: {
    [UIConst.ROLE]: [
      {
        ...roleTabs.spirit,
        dot: { ...roleTabs.spirit.dot, events: [...new Set(PAGES.flatMap(({ events }) => events))] },
        id: 'SpiritPages',
        // The page is imported only when the view is asked for.
        view: () => import('./SpiritPages.ts'),
      },
    ],
  },
});
