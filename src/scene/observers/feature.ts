import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { chapterBossMapId } from '../mapIds.ts';
import { SceneType } from '../SceneType.ts';

export default defineFeature({
  maps: {
    [SceneType.CHAPTER_BOSS]: { server: true },
    [SceneType.MEETING]: {
      server: true,
      // So many fight there that the stage is theirs.
      bars: ['MainToolBar', 'BottomToolsBar'],
    },
    [SceneType.FIRST_RUN]: {
      scene: () => import('./NewbieScene.ts'),
      observer: () => import('./MapNewbieObiter.ts'),
      // The hero of the dream has nothing but skills.
      bars: ['BottomToolsBar'],
    },
  },
  ways: {
    gotoMainBoss(chapter = App.playerVo.chapter) {
      if (!App.scene.isCanSwitc()) return;
      App.ui.closeAll();
      App.scene.enter(chapterBossMapId(chapter));
    },
  },
});
