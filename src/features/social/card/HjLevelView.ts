import type { Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** The badge of somebody who has come far in the hijacking war. */
export class HjLevelView extends BaseUI {
  declare levelLab: Label;

  constructor(private readonly level = 0) {
    super('HjLevelView');
    this.touchEnabled = this.touchChildren = false;
  }

  override initData(): void {
    this.levelLab.text = String(this.level);
  }
}
