import { StageManager } from '#core/time/StageManager';
import { BaseBottomPopUi } from './BaseBottomPopUi.ts';

const BUTTON_WIDTH = 70;

/** The same for buttons at the right edge: the strip grows to the left. @protocol */
export class BaseBottomLeftPopUi extends BaseBottomPopUi {
  protected override placeBeside(x: number): void {
    this.right = StageManager.stageWidth - x - BUTTON_WIDTH;
  }
}
