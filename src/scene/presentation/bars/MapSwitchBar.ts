import { neighbour } from '#core/neighbours';
import { LayerManager } from '#core/screens/LayerManager';
import { Events, type ToggleButton } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

const topBar = neighbour('topToolsBar', { displayState: true as boolean });

/** Slides the top tool bar out of the way of a map, and back. */
export class MapSwitchBar extends BaseUI {
  declare swithBtn: ToggleButton;

  constructor() {
    super('MapSwitchBar');
    this.left = 0;
    this.top = 100;
  }

  override initEvent(): void {
    // The button shows what the bar does, not what the finger did.
    this.swithBtn.autoToggle = false;
    this.swithBtn.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  private __tapHandler(): void {
    const shown = !topBar.displayState;
    topBar.displayState = shown;
    this.swithBtn.selected = shown;
  }
}
