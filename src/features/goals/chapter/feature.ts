import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { ChapterMsgProxy } from './ChapterMsgProxy.ts';

export default defineFeature({
  proxies: [ChapterMsgProxy],
  frames: { [UIConst.TASK]: async () => (await import('./TaskLeaderView.ts')).TaskLeaderView },
  popups: {
    ChapterRollFrame: async () => (await import('./ChapterRollFrame.ts')).ChapterRollFrame,
    ChapterRankFrame: async () => (await import('./ChapterRankFrame.ts')).ChapterRankFrame,
    ChapterMapPopUi: async () => (await import('./ChapterMapPopUi.ts')).ChapterMapPopUi,
    TaskGoPopUi: async () => (await import('./TaskGoPopUi.ts')).TaskGoPopUi,
  },
});
