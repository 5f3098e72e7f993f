/*
 * Joins the paintings to the rest of the game: manager, messages, growths, red point rules, the
 * exchange frame and a tab in the sealed book. Server answers reach the manager through the proxy,
 * whose events then have the tab's dot worked out again by the rules.
 */
import { defineFeature } from '#core/contributions';
import { switchOn } from '#core/gates/gates';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { anyRed } from '#redpoint/anyRed';
import { EightTrigramsManager } from './EightTrigramsManager.ts';
import { EightTrigramsMsgProxy } from './EightTrigramsMsgProxy.ts';
import { EXCHANGE } from './exchange.ts';
import { eightTrigrams } from './growth.ts';
import { paintingRules } from './rules.ts';

declare module '#core/App' {
  interface Services {
    /**
     * The name must equal the key under services below, which supplies the instance.
     */
    eightTrigramsManager: EightTrigramsManager;
  }
}

/** The server's switch of the paintings. */
const SWITCH = 1201;
/**
 * GOODS_UPDATE belongs here because scraps, ink and paper in the bag decide what can be done. The
 * others follow the server's answers.
 */
const { GOODS_UPDATE, ET_PART_UPGRADE, ET_PART_STAR, ET_GROUP_UPGRADE } = GEvent;

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkEightTrigramsToggleBtn(): boolean;
    /**
     * For the three checks of a part, subType is a piece; for checkEightTrigramsTop it is a group.
     */
    checkEightTrigramsPart(subType: number): boolean;
    checkEightTrigramsPartStar(subType: number): boolean;
    checkEightTrigramsPartUpg(subType: number): boolean;
    checkEightTrigramsTop(subType: number): boolean;
  }
}

export default defineFeature({
  services: { eightTrigramsManager: EightTrigramsManager },
  proxies: [EightTrigramsMsgProxy],
  growth: {
    pieceLevels: eightTrigrams.levels,
    pieceStars: eightTrigrams.stars,
    oldPaintings: eightTrigrams.groups,
  },
  rules: paintingRules,
  goodsHomes: { 3896: 'EightTrigramsView', 3898: 'EightTrigramsView' },
  frames: { [EXCHANGE]: () => import('./EightTrigramsExchangeFrame.ts') },
  tabs: {
    [UIConst.SEALEDBOOK]: [
      {
        id: 'EightTrigramsView',
        index: 2,
        button: 'eightTrigramsBtn',
        label: 'paintings_tab',
        // The view's module loads when this function is called, not with the feature.
        view: () => import('./EightTrigramsView.ts'),
        gates: () => [switchOn(SWITCH)],
        dot: {
          rule: anyRed('checkEightTrigramsToggleBtn'),
          events: [GOODS_UPDATE, ET_PART_UPGRADE, ET_PART_STAR, ET_GROUP_UPGRADE],
        },
      },
    ],
  },
});
