import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { SceneType } from '#scene/SceneType';
import { Hush } from './Hush.ts';
import { type StoryEntry, StoryInfo } from './StoryInfo.ts';
import { StoryManager } from './StoryManager.ts';

declare module '#core/App' {
  interface Services {
    story: StoryManager;
  }
}

/** The first masters leave a word behind. It is told on the road beyond, to whoever has just come from them. */
function masterTales(): () => void {
  let passed: number | undefined;
  return () => {
    const { chapter } = App.playerVo;
    if (App.scene.sceneType !== SceneType.CHAPTER) return;
    const tale = `master_${passed}`;
    if (chapter - 1 === passed && StoryInfo.getNodeByName(tale)) App.story.playStory(tale);
    passed = chapter;
  };
}

export default defineFeature({
  services: { story: StoryManager },
  setup() {
    StoryInfo.setup(StaticData.STORIES as Record<string, StoryEntry>);
    new Hush();
    DispatcherManager.addListener(GEvent.SCENE_SWITCH, masterTales());
  },
});
