import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { BaseUI } from '#widgets/base/BaseUI';
import type { Activity } from './Activity.ts';

/** A frame that lives from an activity closes with it, and the player reads why. `row` may follow what the frame shows. */
export function closeWhenOver(frame: BaseUI, row: Activity | (() => Activity)): void {
  frame.listen(GEvent.FUNNY_TEMP_UPDATE, () => {
    if (App.funny.running(typeof row === 'function' ? row() : row).length) return;
    msgTip(Language.getString('public035'));
    GObj.disposeObject(frame);
  });
}
