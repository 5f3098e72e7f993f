import { BarView } from '../base/BarView.ts';
import { PreWardBar } from './PreWardBar.ts';

/** Brings the preview of rewards to the maps that show bars. It has no look of its own. */
export class FuncPreviewBar extends BarView {
  override show(): void {
    PreWardBar.instance.show();
  }

  override hide(): void {
    PreWardBar.instance.hide();
  }
}
