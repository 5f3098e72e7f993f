import type { Callback } from '#core/Callback';
import { GObj } from '#core/GObj';
import { instanceOf } from '#core/services';
import { ActionBase } from './ActionBase.ts';
import type { Movable } from './AvatarView.ts';

/** What the list needs of an action, whatever it moves and is given. */
type Running = Pick<ActionBase, 'dispose' | 'moves'>;
type ActionClass = new () => Running;

/** Starts timed actions by their type, so that nobody needs to know their classes. */
export class BattleAction {
  /** Those that have not ended yet. */
  readonly running = new Set<Running>();
  private readonly classes = new Map<number, ActionClass>();

  static get instance(): BattleAction {
    return instanceOf(BattleAction);
  }

  /** Whoever holds the action may end it early by `GObj.disposeObject`. */
  static do(
    type: number,
    view: Movable | null,
    tx: number,
    ty: number,
    complete?: Callback | null,
    thisObj?: unknown,
    data?: unknown,
  ): ActionBase {
    const action = GObj.create(BattleAction.instance.classes.get(type) ?? ActionBase) as ActionBase;
    action.data = data ?? null;
    action.start(view, tx, ty, complete, thisObj);
    return action;
  }

  addAction(type: number, action: ActionClass): void {
    this.classes.set(type, action);
  }

  /** Somebody stops on the way, or is put elsewhere. */
  endOf(view: Movable): void {
    for (const action of [...this.running]) if (action.moves(view)) GObj.disposeObject(action);
  }

  /** The map is left: whoever was on the way arrives nowhere. */
  endAll(): void {
    for (const action of [...this.running]) GObj.disposeObject(action);
  }
}
