import { clock } from '../clock/index.ts';
import { EventDispatcher, Events } from '../events/index.ts';
import type { Container } from './Container.ts';
import type { Stage } from './Stage.ts';

/** Has a parent, and with it comes onto the stage and leaves it. */
export abstract class StageMember extends EventDispatcher {
  private _disposed = false;
  private _parent: Container | null = null;
  private _stage: Stage | null = null;
  /** Whether the listeners know that the object is on the stage. */
  private announced = false;

  get parent(): Container | null {
    return this._parent;
  }

  get stage(): Stage | null {
    return this._stage;
  }

  get disposed(): boolean {
    return this._disposed;
  }

  abstract removeFromParent(): void;

  /** Takes the object off the screen for good and drops its listeners. Twice is fine. */
  dispose(): void {
    if (this._disposed) return;
    this._disposed = true;
    this.removeFromParent();
    this.removeAllListeners();
  }

  /** Runs when the object has come onto the stage, before any listener hears of it. */
  protected onAddedToStage(): void {}

  /** Runs when the object has left the stage, before any listener hears of it. `stage` can still be read. */
  protected onRemovedFromStage(): void {}

  /** For containers: a new parent, or none. Whoever comes onto a stage or leaves one is told, with all below. */
  setParent(parent: Container | null): void {
    this._parent = parent;
    const stage = parent?.stage ?? null;
    if (stage === this._stage) return;
    const family: StageMember[] = [this];
    this.collectOffspring(family);
    if (stage) {
      for (const member of family) member._stage = stage;
      for (const member of family) member.announceStage();
    } else {
      for (const member of family) member.announceLeaving();
      // A listener may have put some of them back. Parents come first in the list.
      for (const member of family) member._stage = member._parent?.stage ?? null;
    }
  }

  /** All below this object, parents first. */
  collectOffspring(_family: StageMember[]): void {}

  /** Only for the stage, which is on itself. */
  protected beStage(stage: Stage): void {
    this._stage = stage;
    this.announced = true;
  }

  protected override get eventParent(): EventDispatcher | null {
    return this._parent;
  }

  /** Frames are heard on the stage and off it. */
  protected override listenersChanged(type: string): void {
    if (type !== Events.ENTER_FRAME) return;
    if (this.hasEventListener(type)) clock.onFrame(this.enterFrame, this);
    else clock.offFrame(this.enterFrame, this);
  }

  private enterFrame(): void {
    this.dispatch(Events.ENTER_FRAME);
  }

  private announceStage(): void {
    if (this.announced || !this._stage) return;
    this.announced = true;
    this.onAddedToStage();
    this.dispatch(Events.ADDED_TO_STAGE);
  }

  private announceLeaving(): void {
    if (!this.announced) return;
    this.announced = false;
    this.onRemovedFromStage();
    this.dispatch(Events.REMOVED_FROM_STAGE);
  }
}
