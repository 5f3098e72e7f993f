import { App } from '#core/App';
import { ComConst } from '#core/tables/ComConst';
import { Language } from '#core/text/Language';
import type { TextKeys } from '#core/text/textKeys';

/** Texts that need no values. */
export type PlainText = { [Key in keyof TextKeys]: TextKeys[Key] extends 0 ? Key : never }[keyof TextKeys];

/** Whether the realm's present task still has something to do. */
export const hasTurnTask = () => !App.task.taskTurnVo.taskOver;

/** No screen is open, and the realm's present task still has something to do: the moment for most lessons. */
export const isFree = () => !App.ui.existUI && hasTurnTask();

/** What the realm's present task has to say at a point of its lesson, or else the usual words. */
export function turnText(field: number, key: PlainText): string {
  const texts = App.task.taskTurnVo.taskTemplate.p3?.split(ComConst.SPL2) ?? [];
  return texts[field] || Language.getString(key);
}
