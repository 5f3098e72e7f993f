import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { isPlayerCalm } from '#core/player/onFreeRoad';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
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

/**
 * The first masters leave a word behind. It is told on the road beyond, to whoever has just come from them; who still reads a
 * page or taps there is told once he has closed it.
 */
function tellOfMasters(): void {
  let passed: number | undefined;
  const untold: string[] = [];
  const tell = () => {
    const isOnRoad = App.scene.sceneType === SceneType.CHAPTER && !App.story.storyInfo.currNameId;
    if (!isOnRoad || App.ui.existUI || App.layer.topLayer.isCovered) return;
    const tale = untold.shift();
    if (tale) App.story.playStory(tale);
  };
  DispatcherManager.addListener(GEvent.SCENE_SWITCH, () => {
    const { chapter } = App.playerVo;
    if (App.scene.sceneType !== SceneType.CHAPTER) return;
    const tale = `master_${passed}`;
    if (chapter - 1 === passed && StoryInfo.getNodeByName(tale)) untold.push(tale);
    passed = chapter;
    tell();
  });
  DispatcherManager.addListener(KsEvent.HEARTBEAT, () => isPlayerCalm() && tell());
}

export default defineFeature({
  services: { story: StoryManager },
  setup() {
    StoryInfo.setup(StaticData.STORIES as Record<string, StoryEntry>);
    new Hush();
    tellOfMasters();
  },
});
