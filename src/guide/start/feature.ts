/*
 * Registers the lessons and popups of the opening, and ties the functions that take it up again to
 * the events after which that may be due.
 */
import { defineFeature } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { NoviceFirstBoss } from './NoviceFirstBoss.ts';
import { NoviceNodeNewBie } from './NoviceNodeNewBie.ts';
import { NoviceSettingConfigClose } from './NoviceSettingConfigClose.ts';
import { leadToFirstBoss, resumeOpening } from './opening.ts';
import { NoviceNewBieFrame, NoviceNewBieSkill1, NoviceUniqueSkill } from './skillLessons.ts';

export default defineFeature({
  guides: {
    ID_NEWBIE: NoviceNodeNewBie,
    ID_FIRST_BOSS: NoviceFirstBoss,
    ID_NEWBIE_FRAME: NoviceNewBieFrame,
    ID_NEWBIEMAP_SKILL: NoviceNewBieSkill1,
    ID_UNIQUE_SKILL: NoviceUniqueSkill,
    ID_SETTING_FRAME: NoviceSettingConfigClose,
  },
  popups: {
    // The dynamic imports load each frame's module only when its loader is called.
    IntoWorldFrame: () => import('./IntoWorldFrame.ts'),
    FirstSkillFrame: () => import('./FirstSkillFrame.ts'),
    StartWorldFrame: () => import('./StartWorldFrame.ts'),
  },
  setup() {
    DispatcherManager.addListener(GEvent.SCENE_SWITCH, resumeOpening);
    // Each of these events may bring the last thing that was lacking: the road, the boss task or
    // the end of another lesson. The function checks its conditions itself, so a call too many
    // does nothing.
    for (const event of [GEvent.SCENE_SWITCH, GEvent.GET_NEW_TASK, GEvent.GUIDE_END])
      DispatcherManager.addListener(event, leadToFirstBoss);
  },
});
