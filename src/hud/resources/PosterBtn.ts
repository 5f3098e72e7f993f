import { App } from '#core/App';
import { Events, type ToggleButton } from '#engine';
import { ChannelDemandManager } from '#platform/game/ChannelDemandManager';
import { BaseUI } from '#widgets/base/BaseUI';

/** Opens the list of games that the platform recommends, which takes the selection back when it closes. */
export class PosterBtn extends BaseUI {
  declare swithBtn: ToggleButton;

  /** Shows the state of the list; nothing opens by it. */
  set seleStatus(isOpen: boolean) {
    this.swithBtn.selected = isOpen;
  }

  override initEvent(): void {
    this.swithBtn.addEventListener(Events.CHANGE, () => {
      if (this.swithBtn.selected) App.channeldemand.openFrameByType(ChannelDemandManager.TYPE_1);
    });
  }
}
