import { App } from '#core/App';
import { ComConst } from '#core/tables/ComConst';
import { stageOf } from '#core/tasks/chapterStage';
import { Language } from '#core/text/Language';
import type { PlainText } from '#core/text/TextTable';
import { SceneType } from '#scene/SceneType';

/** Whether the realm's present task still has something to do. */
export const hasTurnTask = () => !App.task.taskTurnVo.taskOver;

/** No screen is open, and the realm's present task still has something to do: the moment for most lessons. */
export const isFree = () => !App.ui.existUI && hasTurnTask();

/** All stages of the chapter lie behind the player. */
export function isWayFree(): boolean {
  const stage = stageOf(App.task.taskVo.taskTemplate.step);
  return !!stage && stage.done >= stage.total;
}

/** The player walks on the road with nothing to do but to challenge the chapter's boss. */
export const isBossNext = () => App.scene.sceneType === SceneType.CHAPTER && isWayFree() && isFree();

/** What the realm's present task has to say at a point of its lesson, or else the usual words. */
export function turnText(field: number, key: PlainText): string {
  const texts = App.task.taskTurnVo.taskTemplate.p3?.split(ComConst.SPL2) ?? [];
  return texts[field] || Language.getString(key);
}
