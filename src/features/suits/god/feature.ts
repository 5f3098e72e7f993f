/*
 * Registers the god suit with the program: its two growths, its red dot rules, its tab and its
 * popup. The tab's dot lights up if either the pieces or the casting want attention.
 */
import { defineFeature } from '#core/contributions';
import { HELD_EVENTS } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { anyRed } from '#redpoint/anyRed';
import { suitTabs } from '../core/suitTabs.ts';
import { godCasting } from './growth.ts';
import { godPieces } from './pieces.ts';
import { godRules } from './rules.ts';

/**
 * godRules is typed as a part of this interface, so a rule has to be declared before rules.ts can
 * define it.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkAllgodSuitCast(): boolean;
    checkGodCombineRedPoint(): boolean;
    checkGodPartRedPoint(subType: number): boolean;
  }
}

export default defineFeature({
  growth: { godPieces, godCasting },
  rules: godRules,
  tabs: {
    [UIConst.SUPER_SUIT]: [
      {
        ...suitTabs.god,
        id: 'GodSuitNewView',
        // Imported inside a function, the view is loaded only when the tab asks for it.
        view: () => import('./GodSuitNewView.ts'),
        dot: {
          rule: anyRed('checkCombineRedPoint', 'checkGodCombineRedPoint'),
          events: [
            ...HELD_EVENTS,
            GEvent.COLOR_EQUIP_BAG_UPDATE,
            GEvent.STORE_MASTER_UPDATE,
            GEvent.GET_GODSUITCAST_INFO,
          ],
        },
      },
    ],
  },
  popups: { GodSuitUpgradePopUi: () => import('./GodSuitUpgradePopUi.ts') },
});
