import { App } from '#core/App';
import type { MapResult } from '#scene/MapResult';
import { DuelObiter } from '#scene/observers/DuelObiter';
import { Outcome } from '../protocol.ts';

/** The fight for a mine, against the mirror image of whoever holds it. */
export class MapDragonDoorObiter extends DuelObiter {
  /** By then the server has said what the fight was good for. */
  protected override showResult({ win }: MapResult): void {
    const { type } = App.dragon._dragonResultVo;
    if (!App.scene.watched) App.scene.resultsReturn();
    else void App.ui.popupByName(null, 'DragonResultPopUi', type || (win ? Outcome.TAKEN : Outcome.LOST));
  }
}
