import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { SecureInfo } from './LeisureManager.ts';

/** What the player does with the questions. */
export const SecureStep = { START: 1, ANSWER: 2, TAKE: 3 } as const;

export class LeisureMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.LeisureMsgProxy.secureInfo, (info: SecureInfo) => {
      App.leisure.secureInfo = info;
      DispatcherManager.dispatch(GEvent.SECURE_INFO);
    });
  }

  /** The answers are the places of those chosen, one a question. */
  static sendAntiFraud(step: number, answers?: readonly number[]): void {
    App.socket.sendArgs(Outgoing.LeisureMsgProxy.sendAntiFraud, step, null, null, answers ?? null);
  }
}
