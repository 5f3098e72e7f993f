import { ActivityPage } from '#activities/ActivityPage';
import { HELD_EVENTS } from '#core/goods/held';

/** What is left of the lights becomes something new. */
export class PhysicalRecycleView extends ActivityPage {
  override initEvent(): void {
    super.initEvent();
    this.listen(HELD_EVENTS, () => {
      if (this.record) this.funnyData = this.record;
    });
  }
}
