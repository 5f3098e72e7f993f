import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { ChapterMsgProxy } from './ChapterMsgProxy.ts';

declare module '#core/text/textKeys' {
  interface TextKeys {
    chapter_map: 0;
    chapter_opens: 2;
    chapter_roll: 0;
    chapter_roll_rule: 1;
    chapter_rolled: 1;
    chapter_vacant: 0;
  }
}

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
