/*
 * Does no more than close itself when a SWITCH_CHANGE comes and switch 1013 is off; its texts
 * stand in the skin.
 */
import { GObj } from '#core/GObj';
import { isopen } from '#core/gates/switches';
import { GEvent } from '#core/tables/GEvent';
import { PopUI } from '#widgets/base/PopUI';

const WELFARE = 1013;

/** Asks new players to come again. */
export class MoreWelfareFrame extends PopUI {
  override initEvent(): void {
    this.listen(GEvent.SWITCH_CHANGE, () => {
      if (!isopen(WELFARE, false)) GObj.disposeObject(this);
    });
  }
}
