import { App } from '#core/App';
import { DuelObiter } from '#scene/observers/DuelObiter';

/** A fight against somebody's mirror image. The screen that it begins on makes way, and opens again afterwards. */
export class MirrorObiter extends DuelObiter {
  protected override init(): void {
    App.ui.closeAll();
    super.init();
  }
}
