/*
 * Registers the chapter goal with the game: its proxy is imported directly, while the panel and
 * popups are loaded by functions when first asked for.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { ChapterMsgProxy } from './ChapterMsgProxy.ts';

export default defineFeature({
  proxies: [ChapterMsgProxy],
  frames: { [UIConst.TASK]: () => import('./TaskLeaderView.ts') },
  popups: {
    // The key is the name by which a popup is opened, as in popupByName.
    ChapterRollFrame: () => import('./ChapterRollFrame.ts'),
    ChapterRankFrame: () => import('./ChapterRankFrame.ts'),
    ChapterMapPopUi: () => import('./ChapterMapPopUi.ts'),
    TaskGoPopUi: () => import('./TaskGoPopUi.ts'),
  },
});
