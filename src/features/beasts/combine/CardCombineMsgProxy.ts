/*
 * Carries combinations to the server and their result back. Both kinds of request share one
 * message, told apart by its first value, and the answer to either is passed on as
 * COMBINE_GET_ITEM.
 */
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { Amount } from '#core/goods/enough';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

const { CardCombineMsgProxy: In } = Incoming;
const { CardCombineMsgProxy: Ask } = Outgoing;

export const CombineOp = { ONE: 1, AUTO: 2 } as const;

/** What the cards have become. */
export interface Combined {
  goods: readonly Amount[];
}

const combine = request<unknown[]>(Ask.requestOneCombine);

declare module '#core/net/bodies' {
  interface Bodies {
    [In.combineGetItem]: Combined;
  }
}

export class CardCombineMsgProxy extends MessageProxy {
  static requestOneCombine(left: number, right: number): void {
    combine(CombineOp.ONE, left, right);
  }

  /** The cards of a kind, as a goods list. */
  static requestAutoCombine(kind: number, cards: string): void {
    // The null holds the place of the second card, so that the list stays in fourth position.
    combine(CombineOp.AUTO, kind, null, cards);
  }

  /**
   * The body goes along with the event, since CardCombineView reads the new card from it.
   */
  protected override addEvent(): void {
    this.hear(In.combineGetItem, (body: Combined) =>
      DispatcherManager.dispatch(GEvent.COMBINE_GET_ITEM, body),
    );
  }
}
