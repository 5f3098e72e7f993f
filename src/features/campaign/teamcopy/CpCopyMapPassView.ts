import { App } from '#core/App';
import { LayerManager } from '#core/screens/LayerManager';
import { Language } from '#core/text/Language';
import type { DisplayObject, Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** Frames in which it shrinks to its size, and until it is gone. */
const SHRINKS = 10;
const STAYS = 120;
const LARGE = 3;

/** Between those who fight and the ranking below them. */
const ABOVE_MIDDLE = -18;

/** The number of a new wave, large in the middle of the map. */
export class CpCopyMapPassView extends BaseUI {
  /** It shrinks around its middle. */
  declare numberGroup: DisplayObject;
  declare passLab: Label;
  private _enterFrame = 0;

  constructor() {
    super('CpCopyMapPassView');
    this.horizontalCenter = 0;
    this.verticalCenter = ABOVE_MIDDLE;
    this.touchEnabled = this.touchChildren = false;
    this.completeSkin();
  }

  show(pass = 0): void {
    this.passLab.text = Language.getString('team_wave', pass);
    this._enterFrame = 0;
    this.numberGroup.scaleX = this.numberGroup.scaleY = LARGE;
    if (!this.parent) LayerManager.instance.addToLayer(this, LayerManager.UI);
    App.enterFrame.registeEnterFrame(this.update, this);
  }

  update(): void {
    this._enterFrame += App.enterFrame.steps;
    const left = Math.max(0, 1 - this._enterFrame / SHRINKS);
    this.numberGroup.scaleX = this.numberGroup.scaleY = 1 + (LARGE - 1) * left;
    if (this._enterFrame > STAYS) this.hide();
  }

  override removeEvent(): void {
    App.enterFrame.unRegisteEnterFrame(this.update, this);
  }

  private hide(): void {
    App.enterFrame.unRegisteEnterFrame(this.update, this);
    this.removeFromParent();
  }
}
