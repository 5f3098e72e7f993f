import { App } from '#core/App';
import { now } from '#engine';

/** The cell that is lit now, the one before, and whether a run has ended on its goal. */
export type TrundleStep = (index: number, previous: number, finish?: boolean) => void;

const Status = { STOPPED: 0, STEPPING: 1, RUNNING: 2 } as const;

/**
 * Lets a light walk around a ring of cells: step by step while the screen waits, then, when the result is known, some
 * loops around the ring and on to the cell that was won.
 */
export class TrundlePlugin {
  static readonly DIR_LEFT = 1;
  static readonly DIR_RIGHT = 2;

  /** Cells in the ring. */
  maxIndex = 1;
  /** Loops that a run makes before it looks for its goal. */
  maxLoop = 1;
  dir: number = TrundlePlugin.DIR_RIGHT;
  /** Over so many cells before its goal a run slows down. */
  brake = 0;

  private _currIndex = 0;
  private _preIndex = 0;
  private _initIndex = 0;
  private _currLoop = 0;
  private _targetIndex = 0;
  private _status: (typeof Status)[keyof typeof Status] = Status.STOPPED;
  /** Milliseconds between two steps, and when the last one was. */
  private _interval = 0;
  private _preTime = 0;
  private _finish = false;
  private _callBackFun: TrundleStep | null = null;
  private _thisobj: unknown = null;

  get currIndex(): number {
    return this._currIndex;
  }

  get currLoop(): number {
    return this._currLoop;
  }

  /** On the way to a goal. */
  get runing(): boolean {
    return this._status === Status.RUNNING;
  }

  addCallBackFunction(callback: TrundleStep, receiver?: unknown): void {
    this._callBackFun = callback;
    this._thisobj = receiver;
  }

  /** Steps on and on. Nothing happens while it moves already. */
  start(index = 0, interval = 500): void {
    if (this._status !== Status.STOPPED) return;
    this._currIndex = index;
    this._preIndex = index === 0 ? this.maxIndex : index - 1;
    this.begin(Status.STEPPING, interval);
    this._callBackFun?.call(this._thisobj, this._currIndex, this._preIndex);
  }

  /** Runs to a cell, from where the light is. Nothing happens while it runs already. */
  run(target = 0, loops = 5, interval = 100): void {
    if (this.runing) return;
    this._targetIndex = target;
    this._initIndex = this._currIndex;
    this.maxLoop = loops;
    this.begin(Status.RUNNING, interval);
  }

  stop(): void {
    App.enterFrame.unRegisteEnterFrame(this.__enterFrame, this);
    this._status = Status.STOPPED;
    this._currLoop = 0;
  }

  dispose(): void {
    this.stop();
    this._callBackFun = this._thisobj = null;
  }

  private begin(status: typeof Status.STEPPING | typeof Status.RUNNING, interval: number): void {
    this._status = status;
    this._interval = interval;
    this._finish = false;
    this._preTime = now();
    App.enterFrame.registeEnterFrame(this.__enterFrame, this);
  }

  /** Steps that a slow frame has missed are not made up for. */
  private __enterFrame(): void {
    if (now() - this._preTime < this._interval * this.slowness) return;
    this._preTime = now();
    this._preIndex = this._currIndex;
    const way = this.dir === TrundlePlugin.DIR_LEFT ? -1 : 1;
    this._currIndex = (this._currIndex + way + this.maxIndex) % this.maxIndex;
    if (this.runing) this.checkArrival();
    this._callBackFun?.call(this._thisobj, this._currIndex, this._preIndex, this._finish);
  }

  /** How much longer the next step takes than others. */
  private get slowness(): number {
    if (!this.brake || !this.runing || this._currLoop < this.maxLoop) return 1;
    const way = this.dir === TrundlePlugin.DIR_LEFT ? -1 : 1;
    const ahead = (way * (this._targetIndex - this._currIndex) + this.maxIndex) % this.maxIndex;
    return ahead < this.brake ? 1 + ((this.brake - ahead) * 4) / this.brake : 1;
  }

  private checkArrival(): void {
    if (this._currIndex === this._initIndex) this._currLoop++;
    if (this._currLoop < this.maxLoop || this._currIndex !== this._targetIndex) return;
    this.stop();
    this._finish = true;
  }
}
