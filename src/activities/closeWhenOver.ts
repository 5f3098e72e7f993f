import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { BaseUI } from '#widgets/base/BaseUI';
import { closeAsOver } from '#widgets/dialogs/closeAsOver';
import type { Activity } from './Activity.ts';

/** A frame that lives from an activity closes with it, and the player reads why. `row` may follow what the frame shows. */
export function closeWhenOver(frame: BaseUI, row: Activity | (() => Activity)): void {
  const isOver = () => !App.funny.running(typeof row === 'function' ? row() : row).length;
  frame.listen(GEvent.FUNNY_TEMP_UPDATE, () => closeAsOver(frame, isOver));
}
