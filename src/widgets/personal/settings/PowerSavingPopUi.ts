/*
 * Puts a centred notice on the STAGE_TOP layer and disposes of it at the next tap on the stage.
 * Disposal clears App.setCache.powerSav, which PowerSaver.rest sets and which keeps it from
 * opening a second notice.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { StageManager } from '#core/time/StageManager';
import { Events } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** Covers the game while it saves power. The first tap, wherever it is, ends it. */
export class PowerSavingPopUi extends BaseUI {
  constructor() {
    super('PowerSavingPopUi');
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initEvent(): void {
    // The stage also hears taps beside the notice. It outlives the notice, so removeEvent has to
    // take the listener off.
    StageManager.stage.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  override removeEvent(): void {
    StageManager.stage.removeEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.STAGE_TOP, LayerManager.BLCAK_BLOCKGOUND);
  }

  override dispose(): void {
    // Only the first dispose clears the flag; a late second one could otherwise clear it for a
    // newer notice.
    if (!this.destory) App.setCache.powerSav = false;
    super.dispose();
  }

  private __tapHandler(): void {
    GObj.disposeObject(this);
  }
}
