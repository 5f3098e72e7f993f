/*
 * Centres itself in its parent and hands itself to `closeWhenFollowed`, which takes care of the
 * closing.
 */
import { BaseUI } from '#widgets/base/BaseUI';
import { closeWhenFollowed } from './follow.ts';

/** How to follow the game. */
export class AttentionRewardFrame extends BaseUI {
  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initEvent(): void {
    closeWhenFollowed(this);
  }
}
