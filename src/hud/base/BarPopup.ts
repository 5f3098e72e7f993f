import { LayerManager } from '#core/screens/LayerManager';
import { type EngineEvent, Events, type Stage } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** A small popup beside a button of a bar. A tap anywhere else ends it. */
export class BarPopup extends BaseUI {
  private hearing: Stage | null = null;
  /** A finger came down elsewhere. The tap that opened the popup began before, and does not count. */
  private touchedElsewhere = false;

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.TOP);
    this.hearing = this.stage;
    this.hearing?.addEventListener(Events.TOUCH_BEGIN, this.__stageTouchHandler, this);
    this.hearing?.addEventListener(Events.TOUCH_TAP, this.__stageTapHandler, this);
  }

  override dispose(): void {
    this.hearing?.removeEventListener(Events.TOUCH_BEGIN, this.__stageTouchHandler, this);
    this.hearing?.removeEventListener(Events.TOUCH_TAP, this.__stageTapHandler, this);
    this.hearing = null;
    super.dispose();
  }

  private __stageTouchHandler({ target }: EngineEvent): void {
    this.touchedElsewhere = !this.contains(target);
  }

  /** After the button's own handler, for which a second tap closes what the first has opened. */
  private __stageTapHandler(): void {
    if (this.touchedElsewhere) this.dispose();
  }
}
