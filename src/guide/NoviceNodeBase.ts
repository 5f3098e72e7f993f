import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { EventDispatcher } from '#engine';
import { NoviceArrowManager } from './arrow/NoviceArrowManager.ts';

/**
 * A running lesson. It waits for its moment, begins, hears what screens report, and ends for good by `dispose`. Most
 * lessons extend `Lesson`, which is a table.
 */
export class NoviceNodeBase extends EventDispatcher {
  protected _isDie = false;
  /** Its moment has come. */
  protected _isStart = false;
  /** Closes every screen as it begins. */
  protected _canCloseAll = false;
  private _tid = 0;
  /** What it teaches is done in a fight with a boss. */
  readonly isOfFights: boolean = false;

  /** The id it was started by; 0 once it has ended. */
  get tid(): number {
    return this._tid;
  }

  set tid(id: number) {
    this._tid = id;
  }

  /** Waits that belong to the lesson end with it. */
  get disposed(): boolean {
    return this._isDie;
  }

  start(): void {
    App.enterFrame.registeEnterFrame2(this.__checkCanDisplay, this);
  }

  __checkCanDisplay(): void {
    // The bars that lessons point at come with the first map.
    if (!App.scene.scene || !this.canDisplay()) return;
    App.enterFrame.unRegisteEnterFrame2(this.__checkCanDisplay, this);
    if (this._canCloseAll) App.ui.closeAll();
    this._isStart = true;
    this.next();
  }

  /** Whether the lesson may begin; asked on every frame until it may. */
  canDisplay(): boolean {
    return true;
  }

  /** Begins, as a rule by pointing at the way in. */
  next(): void {}

  /** A screen tells where the player is, and what can be pointed at. True tells it that this is its lesson. */
  execute(_type: string, _step?: unknown, ..._targets: unknown[]): boolean | null {
    return null;
  }

  /** Shows or hides the arrow, which stays where it is. */
  visibleArrowView(isVisible: boolean): void {
    NoviceArrowManager.instance.visibleArrowView(isVisible);
  }

  dispose(): void {
    if (this._isDie) return;
    this._isDie = true;
    this._tid = 0;
    App.enterFrame.unRegisteEnterFrame2(this.__checkCanDisplay, this);
    NoviceArrowManager.instance.dispose();
    this.dispatch(GEvent.NOVICE_NODE_COMPLETE);
  }
}
