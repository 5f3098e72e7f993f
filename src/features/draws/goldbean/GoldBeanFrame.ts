import { closeWhenOver } from '#activities/closeWhenOver';
import { TabFrame } from '#widgets/base/TabFrame';
import { goldBean } from './activities.ts';

/** Beans of gold: what brings them, what grows from them, and who takes them. */
export class GoldBeanFrame extends TabFrame {
  override initEvent(): void {
    super.initEvent();
    closeWhenOver(this, goldBean);
  }
}
