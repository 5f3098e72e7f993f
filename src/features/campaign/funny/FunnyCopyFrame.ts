import { closeWhenOver } from '#activities/closeWhenOver';
import { TabFrame } from '#widgets/base/TabFrame';
import { funnyCopy } from './activities.ts';

/** The copy of the activity, its rewards for speed, and its lottery. */
export class FunnyCopyFrame extends TabFrame {
  override initEvent(): void {
    super.initEvent();
    closeWhenOver(this, funnyCopy);
  }
}
