import { DispatcherManager } from '#core/events/DispatcherManager';
import type { Amount } from '#core/goods/enough';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import type { Clearing } from './gems.ts';

/** What follows from a swap: nothing, or removals with what they have brought. */
export interface EliminateMove {
  steps: Clearing[];
  goods: Amount[];
}

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.CommonMsgProxy.eliminateMove]: EliminateMove;
  }
}

/** Tells what follows from a swap. The state of the game has a message of its own, which comes first. */
export class EliminateMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.CommonMsgProxy.eliminateMove, (move: EliminateMove) =>
      DispatcherManager.dispatch(GEvent.ELIMINATE_MOVE, move),
    );
  }
}
