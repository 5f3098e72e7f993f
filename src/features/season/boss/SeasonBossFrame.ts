import { later } from '#core/time/later';
import { TabFrame } from '#widgets/base/TabFrame';
import { closeAsOver } from '#widgets/dialogs/closeAsOver';

/** What a season is about: its war order, the climb, and the beast with what its claws are given for. */
export class SeasonBossFrame extends TabFrame {
  override initData(): void {
    super.initData();
    // Its coins lead here between the seasons, too.
    later(this, 0, () => closeAsOver(this, () => this.tabIndex < 0));
  }
}
