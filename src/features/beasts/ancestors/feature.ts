/*
 * Registers the ancestors with the client: their growth, the rule for their dot, the frame, the
 * trial map and a tab among the knights. Views are imported only when they are opened.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { anyRed } from '#redpoint/anyRed';
import { checkAncestorRed } from './dots.ts';
import { ancestors } from './growth.ts';
import { ANCESTOR_MAP } from './rules.ts';

const FRAME = 'AncestorFrame';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkAncestorRed(kind: 1 | 2): boolean;
  }
}

/**
 * 3963 is how the tids of the tablets begin, as in 396_300_001. The dot listens for stars, goods
 * and power, since `waits` depends on all three.
 */
export default defineFeature({
  growth: { ancestors },
  rules: { checkAncestorRed },
  goodsHomes: { 3963: 'AncestorCollectionView' },
  frames: { [FRAME]: () => import('./AncestorFrame.ts') },
  ways: { openAncestorFrame: (sonType) => void App.ui.openMain(FRAME, sonType) },
  maps: { [ANCESTOR_MAP]: { server: true, observer: () => import('#scene/observers/DungeonObiter') } },
  tabs: {
    [UIConst.KNIGHT]: [
      {
        id: 'AncestorCollectionView',
        index: 3,
        label: 'ancestors_tab',
        view: () => import('./AncestorCollectionView.ts'),
        dot: {
          rule: anyRed(['checkAncestorRed', 1], ['checkAncestorRed', 2]),
          events: [
            GEvent.ANCESTOR_INFO,
            GEvent.KNIGHT_STAR_UPDATE,
            GEvent.GOODS_UPDATE,
            GEvent.TOTAL_FIGHT_CHANGE,
          ],
        },
      },
    ],
  },
});
