import { closeWhenOver } from '#activities/closeWhenOver';
import { TabFrame } from '#widgets/base/TabFrame';
import { goldMouse } from './activity.ts';

/** The gold mouse has dug five tunnels, and hoards what it finds. */
export class GoldMouseFrame extends TabFrame {
  override initEvent(): void {
    super.initEvent();
    closeWhenOver(this, goldMouse);
  }
}
