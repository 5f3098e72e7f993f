import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { OPENING_TASK } from '#core/tasks/opening';
import { SceneType } from '#scene/SceneType';
import { NoviceNodeNewBie } from './NoviceNodeNewBie.ts';
import { NoviceSettingConfigClose } from './NoviceSettingConfigClose.ts';
import { NoviceNewBieFrame, NoviceNewBieSkill1, NoviceUniqueSkill } from './skillLessons.ts';

export default defineFeature({
  guides: {
    ID_NEWBIE: NoviceNodeNewBie,
    ID_NEWBIE_FRAME: NoviceNewBieFrame,
    ID_NEWBIEMAP_SKILL: NoviceNewBieSkill1,
    ID_UNIQUE_SKILL: NoviceUniqueSkill,
    ID_SETTING_FRAME: NoviceSettingConfigClose,
  },
  popups: {
    IntoWorldFrame: async () => (await import('./IntoWorldFrame.ts')).IntoWorldFrame,
    StartWorldFrame: async () => (await import('./StartWorldFrame.ts')).StartWorldFrame,
  },
  setup() {
    DispatcherManager.addListener(GEvent.SCENE_SWITCH, begin);
  },
});

/** Whoever comes to the road without having played the first run begins here. */
function begin(): void {
  const isNew = !App.playerVo.newbie && App.task.taskVo.tid === OPENING_TASK;
  if (isNew && App.scene.sceneType === SceneType.CHAPTER) App.ui.popupByName(null, 'StartWorldFrame');
}
