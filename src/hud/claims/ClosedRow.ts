import type { Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** What is left of a row for a moment, once its reward is claimed. */
export class ClosedRow extends BaseUI {
  declare titleLab: Label;

  constructor() {
    super('ClosedRow');
    this.touchEnabled = this.touchChildren = false;
  }
}
