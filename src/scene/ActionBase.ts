import { App } from '#core/App';
import type { Callback } from '#core/Callback';
import { GObj } from '#core/GObj';
import { zup } from '#core/zup';
import type { Movable } from './AvatarView.ts';
import { BattleAction } from './BattleAction.ts';

/** Something short that happens frame by frame and tells its owner when it is over. */
export class ActionBase<Data = unknown, View extends Movable = Movable> {
  data: Data | null = null;
  protected _enterFrame = 0;
  protected _view: View | null = null;
  /** Map pixels; shakes take them as range and delay. */
  protected _tx = 0;
  protected _ty = 0;
  private complete: Callback | null = null;
  private thisObj: unknown = null;

  get type(): number {
    zup.warn('ActionBase.type');
    return 0;
  }

  start(view: View | null, tx: number, ty: number, complete?: Callback | null, thisObj?: unknown): void {
    this._enterFrame = 0;
    this._view = view;
    this._tx = tx;
    this._ty = ty;
    this.complete = complete ?? null;
    this.thisObj = thisObj;
    BattleAction.instance.running.add(this);
    App.enterFrame.registeEnterFrame(this.frame, this);
  }

  /** Runs 60 times a second. */
  update(): void {}

  moves(view: Movable): boolean {
    return view === this._view;
  }

  /** However an action ends, its owner hears of it once. */
  recycle(): void {
    App.enterFrame.unRegisteEnterFrame(this.frame, this);
    BattleAction.instance.running.delete(this);
    const { complete, thisObj } = this;
    this._view = this.complete = this.thisObj = this.data = null;
    complete?.call(thisObj);
  }

  dispose(): void {
    this.recycle();
  }

  protected end(): void {
    GObj.disposeObject(this);
  }

  /** Where the screen shows fewer frames, each of them counts for more. */
  private frame(): void {
    const { running } = BattleAction.instance;
    for (let count = App.enterFrame.steps; count > 0 && running.has(this); count--) this.update();
  }
}
