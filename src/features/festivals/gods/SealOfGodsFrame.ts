import { ActivityFrame } from '#activities/ActivityFrame';
import { sealOfGods } from './activities.ts';
import { WAKING } from './waking.ts';

/** All seals that can be broken now, a tab each. */
export class SealOfGodsFrame extends ActivityFrame {
  protected override readonly activities = [sealOfGods];

  override initEvent(): void {
    super.initEvent();
    this.listen(WAKING, () => this.updateTabs());
  }
}
