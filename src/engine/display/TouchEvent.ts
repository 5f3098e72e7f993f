/*
 * Carries a stage position and a touch id to the listeners of touch and roll events. The local
 * position isn't stored: each read converts the stage position through the object that `target`
 * holds at that moment.
 */
import { EngineEvent } from '../events/index.ts';
import type { DisplayObject } from './DisplayObject.ts';

/** What a finger or the mouse does. */
export class TouchEvent extends EngineEvent<undefined> {
  /**
   * Narrows the type only; a plain field here could reset the inherited one after `super`.
   */
  declare target: DisplayObject;

  constructor(
    type: string,
    readonly stageX: number,
    readonly stageY: number,
    readonly touchId: number,
    bubbles = true,
  ) {
    super(type, undefined, bubbles, true);
  }

  /** Seen from the object that was hit. */
  get localX(): number {
    return this.target.globalToLocal(this.stageX, this.stageY).x;
  }

  get localY(): number {
    return this.target.globalToLocal(this.stageX, this.stageY).y;
  }
}

declare module '../events/EventMap.ts' {
  interface EventMap {
    touchBegin: TouchEvent;
    touchMove: TouchEvent;
    touchEnd: TouchEvent;
    touchCancel: TouchEvent;
    touchReleaseOutside: TouchEvent;
    touchTap: TouchEvent;
    rollOver: TouchEvent;
    rollOut: TouchEvent;
  }
}
