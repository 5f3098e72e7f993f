/*
 * Registers the hall of knights with the game: its service, messages, growths, red dot rules,
 * frame, popups and three tabs. Views, frame and popup stand behind dynamic imports, while the
 * manager, the proxy and the rules load with the feature, so a tab's dot can be worked out before
 * its view is fetched. Each dot pairs a rule with the events after which its result may differ.
 */
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { anyRed } from '#redpoint/anyRed';
import {
  collLevels,
  collStars,
  diffLevels,
  diffStars,
  KNIGHT_EVENTS,
  knightLevels,
  knightStars,
  knightTypes,
} from './growth.ts';
import { KnightManager } from './KnightManager.ts';
import { KnightMsgProxy } from './KnightMsgProxy.ts';
import { anyOrderCalls, knightRules } from './rules.ts';

/**
 * Gives `App.knight` its type. The entry under `services` below supplies the value, and both must
 * use the same name.
 */
declare module '#core/App' {
  interface Services {
    knight: KnightManager;
  }
}

/**
 * These can change whether something can be raised although no knight record changes: goods pay
 * for it, and the gate in `growth.ts` compares the chapter with `KNIGHT_CH`.
 */
const MEANS = [GEvent.GOODS_UPDATE, GEvent.CHAPTER_CHANGE];
const SHOW = 'KnightCardShow';

/**
 * Declares signatures only. The functions are handed over as `knightRules` below.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    /**
     * `kind` is a card group of `growth.ts`, 1 or 2, so the dot of the masks asks once for each.
     */
    checkCollKnightOneRedPoint(kind: 1 | 2, master: number): boolean;
    checkDiffFirstTogRed(): boolean;
    checkDiffSecondTogRed(): boolean;
    checkDiffUpgRed(subType: number): boolean;
    checkKnightByTemp(template: UpgradeTemp): boolean;
    checkKnightStartUpByTemp(template: UpgradeTemp): boolean;
    checkOnceBondsRedPoint(template: UpgradeTemp): boolean;
    checkOneKinghtType(index: number): boolean;
    checkSingleStarRedHandlere(template: UpgradeTemp): boolean;
    checkSingleUpgradeRedHandlere(template: UpgradeTemp): boolean;
  }
}

export default defineFeature({
  services: { knight: KnightManager },
  proxies: [KnightMsgProxy],
  growth: { knightLevels, knightStars, knightTypes, collLevels, collStars, diffLevels, diffStars },
  rules: knightRules,
  goodsCounted: (tids) => KnightManager.instance.goodsCounted(tids),
  goodsHomes: { 3903: 'KnightCardView' },
  frames: { [UIConst.KNIGHT]: () => import('./KnightFrame.ts') },
  popups: { [SHOW]: () => import('./KnightCardShow.ts') },
  itemShows: { [MasterType.KNIGHT_COLLECTION_CARD]: SHOW, [MasterType.DIFF_GOD_CARD]: SHOW },
  tabs: {
    [UIConst.KNIGHT]: [
      {
        id: 'KnightCardView',
        index: 0,
        label: 'knights_cards',
        view: () => import('./KnightCardView.ts'),
        dot: { rule: anyOrderCalls, events: [...MEANS, ...KNIGHT_EVENTS] },
      },
      {
        id: 'KnightMaskView',
        index: 1,
        label: 'knights_masks',
        view: () => import('./KnightMaskView.ts'),
        dot: {
          rule: anyRed(
            ['checkCollKnightOneRedPoint', 1, MasterType.KNIGHT_COLLECTION_CARD],
            ['checkCollKnightOneRedPoint', 2, MasterType.KNIGHT_COLLECTION_CARD],
          ),
          events: [...MEANS, GEvent.COLL_KNIGHT_INFO_UPDATE, GEvent.KNIGHT_STAR_UPDATE],
        },
      },
      {
        id: 'KnightShadowView',
        index: 2,
        label: 'knights_shadows',
        view: () => import('./KnightShadowView.ts'),
        dot: {
          rule: anyRed('checkDiffFirstTogRed', 'checkDiffSecondTogRed'),
          events: [...MEANS, GEvent.DIFF_UPG, GEvent.DIFF_STAR],
        },
      },
    ],
  },
});
