import { Language } from '#core/text/Language';
import { DungeonObiter } from '#scene/observers/DungeonObiter';

/** Where a lord of the mountain is fought: whoever leaves him has lost. */
export class MapFFMObiter extends DungeonObiter {
  protected override init(): void {
    super.init();
    this._exitBar?.changeAlertTxt(Language.getString('mountain_exit'));
  }
}
