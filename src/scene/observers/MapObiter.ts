import type { Callback } from '#core/Callback';
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { BattleScene } from '../BattleScene.ts';
import type { PlayerHandler } from '../fighters/PlayerHandler.ts';
import type { MapData } from '../MapData.ts';

/** Runs a map from its entry to its end. The scene asks it for a step each time the player is free to act. */
export class MapObiter {
  protected _start = false;
  protected _scene: BattleScene | null = null;
  protected _data: MapData | null = null;
  protected _type: number | undefined;
  protected _loop = false;
  protected _playerHandler: PlayerHandler | null = null;
  private readonly heard: (readonly [event: string, handler: Callback])[] = [];

  /** The scene gives it before the start. */
  set playerHandler(player: PlayerHandler | null) {
    this._playerHandler = player;
  }

  /** Happens once. */
  start(data: MapData | null, scene: BattleScene): void {
    if (!data || this._start) return;
    this._start = true;
    this._scene = scene;
    this._data = data;
    this._type = data.type;
    this._loop = data.loop ?? false;
    this.init();
  }

  stop(): void {
    this._start = false;
  }

  recycle(): void {
    this._data = null;
    this._scene = null;
    this._loop = this._start = false;
  }

  /** Runs on every frame of the scene. */
  update(): void {}

  /** The next step; false when there is nothing to do. */
  actionNext(_goOn = true): boolean {
    return false;
  }

  /** Whom the player should turn to when there is nothing to do. */
  selected(): PlayerHandler['selectedFoe'] {
    return null;
  }

  /** The player strikes, or is about to; or something else goes on that nothing shall cover. */
  get isFighting(): boolean {
    return false;
  }

  /** The boss of the road is on its way to the player, or there. */
  get isAtBoss(): boolean {
    return false;
  }

  /** The connection was lost, and the server is about to tell anew who is there. */
  forgetOthers(): void {}

  /** Asks whether the player wants to leave the map. Answers whether there is a way out. */
  askToLeave(): boolean {
    return false;
  }

  /** Leaves the map. */
  exit(): void {}

  dispose(): void {
    this.removeEvent();
    this.recycle();
  }

  protected init(): void {}

  /** Hears an event until the map ends. */
  protected listen(event: string, handler: Callback): void {
    this.heard.push([event, handler]);
    DispatcherManager.addListener(event, handler, this);
  }

  protected removeEvent(): void {
    for (const [event, handler] of this.heard.splice(0))
      DispatcherManager.removeListener(event, handler, this);
  }
}
