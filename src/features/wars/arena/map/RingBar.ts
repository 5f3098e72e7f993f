import { LayerManager } from '#core/screens/LayerManager';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';

/** What is said above a fight of the ladder: that both sides come, and how much harder they strike by now. */
export class RingBar extends BaseUI {
  declare waitLab: Label;
  declare buffLab: Label;

  constructor() {
    super('RingBar');
    this.horizontalCenter = 0;
    this.top = 168;
    this.touchEnabled = this.touchChildren = false;
  }

  show(): void {
    this.completeSkin();
    this.update(0);
    LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  /** How much harder all strike, in thousandths; nothing before the fight. */
  update(bonus: number, fights = false): void {
    showPart(this.waitLab, !fights);
    showPart(this.buffLab, fights && bonus > 0);
    this.buffLab.text = Language.getString('ladder_bonus', bonus / 10);
  }
}
