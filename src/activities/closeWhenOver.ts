import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { later } from '#core/time/later';
import type { BaseUI } from '#widgets/base/BaseUI';
import { closeAsOver } from '#widgets/dialogs/closeAsOver';
import type { Activity } from './Activity.ts';

/**
 * A frame that lives from an activity closes with it, and the player reads why. So does whoever is led here too late. `row`
 * may follow what the frame shows, and is nothing once that is over.
 */
export function closeWhenOver(frame: BaseUI, row: Activity | (() => Activity | undefined)): void {
  const isOver = () => {
    const current = typeof row === 'function' ? row() : row;
    return !current || !App.funny.running(current).length;
  };
  const look = () => closeAsOver(frame, isOver);
  frame.listen(GEvent.FUNNY_TEMP_UPDATE, look);
  later(frame, 0, look);
}
