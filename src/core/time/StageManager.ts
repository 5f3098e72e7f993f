import { Events, type Stage } from '#engine';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { instanceOf } from '../services.ts';
import { GConfig } from '../tables/GConfig.ts';
import { KsEvent } from '../tables/KsEvent.ts';
import { ClockManager } from './ClockManager.ts';

/** Rows and columns of map tiles beyond the visible ones. */
const SPARE_TILES = 3;
const RESIZE_NOTICE = 500;

/** The stage, and the sizes that views and the camera lay themselves out by. */
export class StageManager {
  /** As wide as frames and bars are made for. On a wider stage they stand in its middle, and the map goes on beside them. */
  static readonly COLUMN = 496;
  static stageWidth = 480;
  static stageHeight = 800;
  static stageWidthHalf = 240;
  static stageHeightHalf = 400;
  static cameraX = 240;
  static cameraY = 280;
  /** 2 where a frame has to move things twice as far. */
  static countRate = 1;
  private static _frameRate = 30;

  private _stage: Stage | null = null;
  private noticePending = false;

  static get instance(): StageManager {
    return instanceOf(StageManager);
  }

  static get stage(): Stage {
    return StageManager.instance.stage;
  }

  static get frameRate(): number {
    return StageManager._frameRate;
  }

  static set frameRate(rate: number) {
    if (rate === StageManager._frameRate) return;
    StageManager._frameRate = rate;
    StageManager.stage.frameRate = rate;
    StageManager.setCountRate();
  }

  static setCountRate(): void {
    StageManager.countRate = StageManager._frameRate <= 30 ? 2 : 1;
  }

  /** Where the column begins, and how much of the map is seen on each side of it. Nothing on a phone. */
  static get columnLeft(): number {
    return Math.max(0, Math.trunc((StageManager.stageWidth - StageManager.COLUMN) / 2));
  }

  static cameraReset(): void {
    StageManager.cameraX = StageManager.stageWidthHalf + GConfig.CAMERA_OFF_X;
    StageManager.cameraY = StageManager.stageHeightHalf + GConfig.CAMERA_OFF_Y;
  }

  get stage(): Stage {
    return this._stage as Stage;
  }

  /** Takes the first stage it is given, for the run. */
  init(stage?: Stage): void {
    if (this._stage || !stage) return;
    this._stage = stage;
    StageManager._frameRate = stage.frameRate;
    StageManager.setCountRate();
    this.measure();
    stage.addEventListener(Events.RESIZE, this.resized, this);
  }

  private measure(): void {
    const { stageWidth, stageHeight } = this.stage;
    StageManager.stageWidth = stageWidth;
    StageManager.stageHeight = stageHeight;
    StageManager.stageWidthHalf = 0.5 * stageWidth;
    StageManager.stageHeightHalf = 0.5 * stageHeight;
    StageManager.cameraReset();
    GConfig.$TILE_ROW = Math.ceil((stageHeight - 1) / GConfig.$TILE_SIZE) + SPARE_TILES;
    GConfig.$TILE_COL = Math.ceil((stageWidth - 1) / GConfig.$TILE_SIZE) + SPARE_TILES;
  }

  private resized(): void {
    this.measure();
    if (this.noticePending) return;
    this.noticePending = true;
    ClockManager.setTimeout(this.notice, this, RESIZE_NOTICE);
  }

  private notice(): void {
    DispatcherManager.dispatch(KsEvent.RESIZE);
    this.noticePending = false;
  }
}
