/*
 * Receives what the player has missed and sends the request to take it back. An incoming message
 * is turned into a sorted list without empty entries, stored in App.findBack, and then announced
 * by an event.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { Amount } from '#core/goods/enough';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

type Message = Record<string, { reward?: Amount[]; htc?: number } | undefined>;

/** Takes all of it. */
export const TAKE_ALL = 1;

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.FindBackMsgProxy.message976]: Message;
  }
}

export class FindBackMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.FindBackMsgProxy.message976, this.__findBackHandler);
  }

  private __findBackHandler(body: Message): void {
    // The keys are strings, so they are compared as numbers: 9 comes before 10.
    const types = Object.keys(body).sort((a, b) => Number(a) - Number(b));
    // Replaces the whole list, so a type that the message leaves out is gone afterwards.
    App.findBack.findBackData = types.flatMap((type) => {
      const { reward = [], htc = 0 } = body[type] ?? {};
      // An empty array adds nothing under flatMap, which drops types without a reward.
      return reward.length ? { type: Number(type), reward: countDrop(reward), htc } : [];
    });
    // Comes after the list is stored, so that listeners read the new one.
    DispatcherManager.dispatch(GEvent.FINDBACK_INFO_UPDATE);
  }

  static readonly sendFindBack = request<[op: typeof TAKE_ALL]>(Outgoing.FindBackMsgProxy.sendFindBack);
}

/** Adds up what comes several times, in the order of the goods. */
function countDrop(drop: readonly Amount[]): Amount[] {
  // For example, 2 of goods 5, 1 of goods 3 and 4 of goods 5 become 1 of goods 3 and 6 of goods 5.
  const counts = new Map<number, number>();
  for (const { tid, count } of drop) counts.set(tid, (counts.get(tid) ?? 0) + count);
  return [...counts].sort(([a], [b]) => a - b).map(([tid, count]) => ({ tid, count }));
}
