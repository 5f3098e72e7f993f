/*
 * Contributes five lessons to the guide, each keyed by the name of the GuideConst constant that
 * holds its ids, not by the ids themselves.
 */
import { defineFeature } from '#core/contributions';
import { NoviceAutoTask } from './NoviceAutoTask.ts';
import { NoviceBarSwitchToAuto } from './NoviceBarSwitch.ts';
import { NoviceNodeTask } from './NoviceNodeTask.ts';
import { NovicePrivilege } from './NovicePrivilege.ts';
import { NoviceTurnUpTaskBar } from './NoviceTurnUpTaskBar.ts';

export default defineFeature({
  guides: {
    ID_CLICK_TASKS_BAR_ARRAY: NoviceNodeTask,
    ID_TU_TASKS_GET_REWARD: NoviceTurnUpTaskBar,
    ID_PRIVILEGE: NovicePrivilege,
    ID_AUTO_TASK: NoviceAutoTask,
    ID_BAR_SWITCH_AUTO: NoviceBarSwitchToAuto,
  },
});
