/*
 * Registers the cards with the game: their three growths, their red point rules and a tab on the
 * talisman page. The tab's dot asks typeCalls kind by kind until one says yes, and its events
 * cover goods, the chapter and the cards' own records.
 */
import { defineFeature } from '#core/contributions';
import { partsOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { talismanTabs } from '../frame/talismanTabs.ts';
import { CARD_EVENTS, cardLevels, cardStars, cardTypes } from './growth.ts';
import { cardRules, typeCalls } from './rules.ts';

/**
 * Gives RedPointRules the signatures of the rules that cardRules brings.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkOneTalismanAuxType(index: number): boolean;
    checkTalismanAuxByTemp(template: UpgradeTemp): boolean;
    checkTalismanAuxStartByTemp(template: UpgradeTemp): boolean;
    hundunItemRedPoint(subType: number): boolean;
  }
}

export default defineFeature({
  growth: { cardLevels, cardStars, cardTypes },
  rules: cardRules,
  tabs: {
    [UIConst.TALISMAN]: [
      {
        ...talismanTabs.aux,
        id: 'TalismanAuxFrame',
        // The import runs when the view is asked for, so the page's code is not loaded together
        // with this registration.
        view: () => import('./TalismanAuxFrame.ts'),
        dot: {
          rule: () => partsOf(cardTypes).some(typeCalls),
          events: [GEvent.GOODS_UPDATE, GEvent.CHAPTER_CHANGE, ...CARD_EVENTS],
        },
      },
    ],
  },
});
