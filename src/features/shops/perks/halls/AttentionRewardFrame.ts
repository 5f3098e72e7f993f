import { BaseUI } from '#widgets/base/BaseUI';

/** How to follow the game. */
export class AttentionRewardFrame extends BaseUI {
  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }
}
