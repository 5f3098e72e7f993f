import { closeWhenOver } from '#activities/closeWhenOver';
import { TabFrame } from '#widgets/base/TabFrame';
import { goldEggs } from './activities.ts';

/** The phoenix has left its nest to whoever has a hammer. */
export class GoldEggsFrame extends TabFrame {
  override initEvent(): void {
    super.initEvent();
    closeWhenOver(this, goldEggs);
  }
}
