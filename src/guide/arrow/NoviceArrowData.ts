import { App } from '#core/App';
import type { Container, DisplayObject } from '#engine';

/** Where the speech bubble stands beside the target; nowhere in particular when empty. */
export type ArrowDirection = 'down' | 'left' | 'right' | 'up' | '';

/** One showing of the arrow. */
export class NoviceArrowData {
  followTarget: DisplayObject | null = null;
  /** The part of the target that the finger shows; else its middle. */
  spot: DisplayObject | null = null;
  /** What the arrow lies on. */
  parentC: Container | null = App.layer.uiLayer;
  /** What the bubble says; without words there is no bubble. */
  txt: string | null = null;
  arrowDirection: ArrowDirection = 'down';
  /** Something beside the target that the words leave free. */
  keepsFree: DisplayObject | null = null;
  /** The words above the target end here in the column, where something else has its place beside them. */
  endsAt = Number.POSITIVE_INFINITY;
  /** The hand comes from the right, where it would else lie on what stands at the left. */
  fromRight = false;
  offsetX = 0;
  offsetY = 0;
  txtOffsetX = 0;
  txtOffsetY = 0;
  /** Seconds until the arrow acts by itself; 0 leaves it where it is. */
  waitTime = 10;
  /** Points at the middle of the target, and not at its origin. */
  transparent = true;
  /** The target may be tapped for the player when the time is up. */
  autoClick = true;
  /** It stays when the time is up and nothing may be tapped; only its shade goes. */
  stays = false;
  /** Goes where the target goes. */
  loopFollow = true;
  callBack: (() => void) | null = null;
  thisObj: unknown = null;

  /** What a tap on the target brings, before the target's own action. */
  setCallBack(callback: () => void, receiver?: unknown): void {
    this.callBack = callback;
    this.thisObj = receiver;
  }

  clear(): void {
    this.followTarget =
      this.spot =
      this.keepsFree =
      this.parentC =
      this.txt =
      this.callBack =
      this.thisObj =
        null;
  }
}
