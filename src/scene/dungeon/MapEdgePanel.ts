import { App } from '#core/App';
import { EdgePanel } from '#widgets/base/EdgePanel';

const TOP_BAR = 'TopToolsBar';

/** An `EdgePanel` that is always there on maps to which the top bar doesn't come: nothing covers its place. */
export class MapEdgePanel extends EdgePanel {
  override initData(): void {
    if (this.isFree) this[this.place.edge] = this.place.shown;
    else super.initData();
  }

  override __hideOrShowHandler(): void {
    if (!this.isFree) super.__hideOrShowHandler();
  }

  private get isFree(): boolean {
    const { bars = [TOP_BAR] } = App.scene.row;
    return bars === 0 || !bars.includes(TOP_BAR);
  }
}
