import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { instanceOf } from '#core/services';
import { KsEvent } from '#core/tables/KsEvent';
import { StageManager } from '#core/time/StageManager';
import { type DisplayObject, Events, localStore, now, wakeLock } from '#engine';
import { PowerSavingPopUi } from './PowerSavingPopUi.ts';

const CHOICE = 'powerSaving';
/** Milliseconds without a touch before the screen rests. */
const PATIENCE = 180_000;

/**
 * Lets the screen rest while nobody plays, where the player wants it. The choice belongs to the device. A phone that went
 * dark by itself would stop the battle, so the game keeps it lit.
 */
export class PowerSaver {
  private readonly began = now();
  private lastTouch = Number.NEGATIVE_INFINITY;
  /** What was on show when the screen went to rest. */
  private hidden: DisplayObject[] = [];

  static get instance(): PowerSaver {
    return instanceOf(PowerSaver);
  }

  /** Milliseconds since the player has touched the screen. */
  get untouched(): number {
    return now() - this.lastTouch;
  }

  init(): void {
    App.player.powerSaving = localStore.get(CHOICE) === '1';
    StageManager.stage.addEventListener(Events.TOUCH_BEGIN, this.__touched, this, true);
    DispatcherManager.addListener(KsEvent.HEARTBEAT, this.__heartbeat, this);
    wakeLock.on();
  }

  end(): void {
    DispatcherManager.removeListener(KsEvent.HEARTBEAT, this.__heartbeat, this);
    wakeLock.off();
  }

  choose(saving: boolean): void {
    App.player.powerSaving = saving;
    localStore.set(CHOICE, saving ? '1' : '0');
  }

  /** Shows the notice and draws nothing else until it closes. The battle goes on. */
  rest(): void {
    if (App.setCache.powerSav) return;
    App.setCache.powerSav = true;
    const notice = GObj.create(PowerSavingPopUi);
    notice.show();
    const { stageTopLayer } = App.layer;
    const home = stageTopLayer.parent;
    const layers = [...StageManager.stage.children, ...(home?.children ?? [])];
    this.hidden = layers.filter((layer) => layer.visible && layer !== stageTopLayer && layer !== home);
    for (const layer of this.hidden) layer.visible = false;
    notice.once(Events.REMOVED_FROM_STAGE, this.__wakeUp, this);
  }

  private __wakeUp(): void {
    for (const layer of this.hidden) layer.visible = true;
    this.hidden = [];
  }

  private __touched(): void {
    this.lastTouch = now();
  }

  private __heartbeat(): void {
    if (App.player.powerSaving && now() - Math.max(this.began, this.lastTouch) >= PATIENCE) this.rest();
  }
}
