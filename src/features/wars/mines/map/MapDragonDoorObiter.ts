import { App } from '#core/App';
import { LOST_WITHIN } from '#core/net/GameConnection';
import type { MapResult } from '#scene/MapResult';
import { DuelObiter } from '#scene/observers/DuelObiter';
import { Outcome } from '../protocol.ts';

const LOOK_AGAIN = 300;

/** The fight for a mine, against the mirror image of whoever holds it. */
export class MapDragonDoorObiter extends DuelObiter {
  /** What a victory was good for the server says, on a slow line a little later. */
  protected override showResult({ win }: MapResult, waited = 0): void {
    const type = win ? App.dragon._dragonResultVo.type : Outcome.LOST;
    if (!App.scene.watched || waited > LOST_WITHIN) App.scene.resultsReturn();
    else if (type) void App.ui.popupByName(null, 'DragonResultPopUi', type);
    else App.scene.later(LOOK_AGAIN, () => this.showResult({ win }, waited + LOOK_AGAIN));
  }
}
