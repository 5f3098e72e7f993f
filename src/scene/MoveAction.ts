import { ActionBase } from './ActionBase.ts';
import type { Movable } from './AvatarView.ts';

/** An action that moves a view. It ends on the next frame once the view is gone. */
export abstract class MoveAction<Data = unknown, View extends Movable = Movable> extends ActionBase<
  Data,
  View
> {
  override update(): void {
    const view = this._view;
    if (!view || view.disposed) {
      this.end();
      return;
    }
    this._enterFrame++;
    this.move(view);
  }

  /** One frame. The last one calls `end`. */
  protected abstract move(view: View): void;
}
