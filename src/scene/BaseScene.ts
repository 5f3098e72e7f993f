import type { Callback } from '#core/Callback';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { KsEvent } from '#core/tables/KsEvent';
import { zup } from '#core/zup';
import { Container } from '#engine';
import type { MapData } from './MapData.ts';

/** What lies under the avatars and follows the camera. */
export interface Background extends Container {
  updateCamera(x: number, y: number): void;
}

/** The one map that is on show, from its entry until the next one takes its place. */
export class BaseScene extends Container {
  protected background: Background | null = null;
  protected stopped = false;
  protected complete: Callback | null = null;
  protected thisObj: unknown = null;
  /** How far a quake has moved the picture. */
  private shakeX = 0;
  private shakeY = 0;
  private cameraX = 0;
  private cameraY = 0;
  private _mapData: MapData | null = null;
  private _mapId = 0;
  private _type: number | undefined = 1;

  get mapData(): MapData | null {
    return this._mapData;
  }

  get mapId(): number {
    return this._mapId;
  }

  get type(): number | undefined {
    return this._type;
  }

  /** The number of the entry, which is 1 for every one. */
  get unid(): number {
    return 1;
  }

  /** The folder of the background. */
  get resId(): number {
    return this._mapData?.resId || this._mapId;
  }

  enter(mapData: MapData): void {
    if (this._mapData) zup.warn(`The scene of map ${this._mapId} enters map ${mapData.mapId}`);
    this._mapData = mapData;
    this._mapId = mapData.mapId;
    this._type = mapData.type;
    this.loadBegin();
  }

  start(): void {
    this.stopped = false;
  }

  /** From now on the end of an action leads to nothing. */
  stop(): void {
    this.stopped = true;
  }

  /** A hook for what observers want of the scene. */
  obiterCmd(_command: unknown, complete: Callback | null, thisObj?: unknown): boolean {
    this.complete = complete;
    this.thisObj = thisObj;
    return true;
  }

  /** The camera shows the map from this point on. */
  updateCamera(x: number, y: number): void {
    this.cameraX = x;
    this.cameraY = y;
    this.place();
    this.background?.updateCamera(x, y);
  }

  /** Moves the picture, whatever the camera does meanwhile. A quake ends where it began, at 0. */
  shake(dx: number, dy: number): void {
    this.shakeX += dx;
    this.shakeY += dy;
    this.place();
  }

  override dispose(): void {
    if (this.disposed) return;
    this._mapData = null;
    super.dispose();
  }

  protected loadBegin(): void {
    this.loadEnd();
  }

  protected loadEnd(): void {
    this.createScene();
    DispatcherManager.dispatch(KsEvent.SCENE_SWITCH, this.mapId, this.type, this.unid);
  }

  protected createScene(): void {}

  private place(): void {
    this.x = this.shakeX - this.cameraX;
    this.y = this.shakeY - this.cameraY;
  }
}
