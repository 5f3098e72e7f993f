import { closeWhenOver } from '#activities/closeWhenOver';
import { TabFrame } from '#widgets/base/TabFrame';
import { mergeArea } from './activities.ts';

/** Two servers have become one: gifts for everybody, and a ranking in which all of them meet. */
export class MergeAreaFrame extends TabFrame {
  override initEvent(): void {
    super.initEvent();
    closeWhenOver(this, mergeArea);
  }
}
