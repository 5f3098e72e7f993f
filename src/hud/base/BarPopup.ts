import { App } from '#core/App';
import { LayerManager } from '#core/screens/LayerManager';
import { isDoubleTap } from '#core/screens/secondTap';
import { GEvent } from '#core/tables/GEvent';
import { type EngineEvent, Events, now, type Stage } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** A small popup beside a button of a bar. A tap anywhere else ends it, and so does a map that is entered for its fight. */
export class BarPopup extends BaseUI {
  /** The browser's "Back" asks for it. */
  readonly endsElsewhere = true;
  private hearing: Stage | null = null;
  /** A finger came down elsewhere. The tap that opened the popup began before, and does not count. */
  private touchedElsewhere = false;
  private readonly opened = now();

  /** A tap now may be the second one of a player who means to open it. */
  get isNew(): boolean {
    return isDoubleTap(this.opened);
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.TOP);
    this.hearing = this.stage;
    this.hearing?.addEventListener(Events.TOUCH_BEGIN, this.__stageTouchHandler, this);
    this.hearing?.addEventListener(Events.TOUCH_TAP, this.__stageTapHandler, this);
    this.listen(GEvent.SCENE_SWITCH, this.__sceneSwitchHandler);
  }

  override dispose(): void {
    this.hearing?.removeEventListener(Events.TOUCH_BEGIN, this.__stageTouchHandler, this);
    this.hearing?.removeEventListener(Events.TOUCH_TAP, this.__stageTapHandler, this);
    this.hearing = null;
    super.dispose();
  }

  private __sceneSwitchHandler(): void {
    if (!App.player.isShowMap()) this.dispose();
  }

  private __stageTouchHandler({ target }: EngineEvent): void {
    this.touchedElsewhere = !this.contains(target) && !this.isNew;
  }

  /** After the button's own handler, for which a second tap closes what the first has opened. */
  private __stageTapHandler(): void {
    if (this.touchedElsewhere) this.dispose();
  }
}
