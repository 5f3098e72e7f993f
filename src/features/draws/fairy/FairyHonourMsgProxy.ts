/*
 * Carries the mirror's messages between client and server. Requests leave through one static
 * method as an operation and a value. Answers are written into `App.fairyHonour` first and
 * announced by an event afterwards, so listeners read the new state from there.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { Won } from './FairyHonourManager.ts';

const In = Incoming.FairyHonourMsgProxy;

/** What the mirror is asked for. */
export const HonourOp = { ONE: 1, TEN: 2, BOX: 3 } as const;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.fairyHonourInfo]: object;
    [In.message3005]: Record<number, Won>;
  }
}

export class FairyHonourMsgProxy extends MessageProxy {
  /** With 1 or 10 for draws, or with the number of a box, counted from 1. */
  static sendAutoLock(op: number, value: number): void {
    App.socket.sendArgs(Outgoing.FairyHonourMsgProxy.sendAutoLock, op, value);
  }

  protected override addEvent(): void {
    this.hear(In.fairyHonourInfo, (info: object) => {
      this.oto(info, App.fairyHonour.fairyHonourInfo);
      DispatcherManager.dispatch(GEvent.FAIRY_HONOUR_INFO);
    });
    // Prizes by their places.
    this.hear(In.message3005, (won: Record<string, Won>) => {
      // The keys are whole numbers, which `Object.values` walks in rising order, so ten prizes
      // come out as places 0 to 9.
      App.fairyHonour.fairyHonourAwardList = Object.values(won);
      DispatcherManager.dispatch(GEvent.FAIRY_HONOUR_AWARD);
    });
  }
}
