import { defineFeature } from '../contributions.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { neighbour } from '../neighbours.ts';
import { PlayerManager } from '../player/PlayerManager.ts';
import { UIManager } from '../screens/UIManager.ts';
import { GuideConst } from '../tables/GuideConst.ts';
import { UIConst } from '../tables/UIConst.ts';
import { whenRead } from '../whenRead.ts';
import { Deed } from './deeds.ts';
import { TaskManager } from './TaskManager.ts';
import { TaskMsgProxy } from './TaskMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    task: TaskManager;
  }
}

const REALM = 5;

interface Left {
  obiter?: { askToLeave(): boolean } | null;
}
const scene = neighbour('scene', {
  enterChapter: (): void => {},
  scene: null as Left | null,
  isAtBoss: false as boolean,
});
const open =
  (screen: string, ...params: unknown[]) =>
  () =>
    void UIManager.instance.open(screen, ...params);
/** The page of the achievements that lists what is to be done. */
const ACHIEVEMENT_TASKS = 1;

function backToTheRoad(): void {
  UIManager.instance.closeAll();
  // The master of the chapter stands on the road, too.
  if (scene.isAtBoss) return;
  // Whoever fights elsewhere decides first whether he leaves that fight.
  if (!PlayerManager.instance.isShowMap() && !scene.scene?.obiter?.askToLeave()) scene.enterChapter();
}

/** The ids of the realm's tasks, all of them or those of one kind. */
function realmTasks(kind?: number): number[] {
  return Object.values(TemplateManager.allTemplateData?.tasktemp ?? {})
    .filter(({ taskType, type }) => taskType === REALM && (kind === undefined || type === kind))
    .map(({ tid }) => tid);
}

export default defineFeature({
  services: { task: TaskManager },
  proxies: [TaskMsgProxy],
  jumps: {
    1: backToTheRoad,
    3: open(UIConst.BAG),
    4: open(UIConst.SEALEDBOOK),
    5: open(UIConst.ACHIEVEMENT, ACHIEVEMENT_TASKS),
  },
  setup() {
    // There are thousands of tasks, and few players need these lists.
    whenRead(GuideConst, 'ID_TU_TASKS_GET_REWARD_ARRAY', () => realmTasks());
    whenRead(GuideConst, 'ID_TASK_GOTO_BOSS_SCENE_ARRAY', () => realmTasks(Deed.CHAPTER_BOSS));
  },
});
