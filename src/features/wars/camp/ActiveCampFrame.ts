import { closeWhenOver } from '#activities/closeWhenOver';
import { TabFrame } from '#widgets/base/TabFrame';
import { activeBoss } from './activities.ts';

/** The hunting camp: its posters, those who need help, the best hunters, and the shop. */
export class ActiveCampFrame extends TabFrame {
  override initEvent(): void {
    super.initEvent();
    closeWhenOver(this, activeBoss);
  }
}
