import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { SceneType } from '#scene/SceneType';
import { MainToolBar } from '../main/MainToolBar.ts';
import { FULL } from '../main/MapSkillBtn.ts';

const skillRow = neighbour('bottomToolsBar', { autoAttack: true as boolean });

/** In the first chapters the big skill opens the fight. In the very first one a lesson hands it to the player. */
const FIRST_CHAPTERS = 3;
const BY_HAND = 1;
const BIG_SKILL_WAIT = 1000;

/**
 * Takes the player to the boss of the main task. Newcomers find the gauge of their big skill full; there the skill is
 * released after a moment. Answers whether the player is on the way; who is there already stays.
 */
export function toMainBoss(uniqueSkillWait = BIG_SKILL_WAIT): boolean {
  const { sceneType, scene } = App.scene;
  if (sceneType === SceneType.CHAPTER_BOSS || !App.scene.isCanSwitc()) return false;
  // Whoever fights elsewhere decides first whether he leaves that fight.
  if (sceneType !== SceneType.CHAPTER && scene?.obiter?.askToLeave()) return false;
  if (standing.chapter() <= StaticData.POWER_CH) DispatcherManager.dispatch(GEvent.MAP_SKILL_POWER, FULL);
  onNextMap(() => {
    if (App.scene.sceneType !== SceneType.CHAPTER_BOSS || standing.chapter() <= BY_HAND) return;
    // Whoever fights by hand has saved it for his own moment.
    if (!skillRow.autoAttack) return;
    if (standing.chapter() <= FIRST_CHAPTERS) App.scene.later(BIG_SKILL_WAIT, showBigSkill);
    App.scene.later(uniqueSkillWait, activateUniqueSkill);
  });
  // Only the boss's own task names a chapter.
  SwitchHelps.gotoMainBoss(Number(App.task.taskVo.taskTemplate.tar) || standing.chapter());
  App.ui.close(UIConst.TASK);
  return true;
}

function onNextMap(call: () => void): void {
  const arrive = () => {
    DispatcherManager.removeListener(GEvent.SCENE_SWITCH, arrive);
    call();
  };
  DispatcherManager.addListener(GEvent.SCENE_SWITCH, arrive);
}

function showBigSkill(): void {
  MainToolBar.instance.__skillClickHandler();
}

/** Also when the player may not use the skill yet. */
function activateUniqueSkill(): void {
  const bar = MainToolBar.instance;
  const { canForceToUseUniqueSkill } = bar;
  bar.canForceToUseUniqueSkill = true;
  bar.__skillClickHandler();
  bar.canForceToUseUniqueSkill = canForceToUseUniqueSkill;
}
