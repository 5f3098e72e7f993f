/*
 * Stands between the socket and the rest of the garden: incoming messages become events on the
 * DispatcherManager, and static methods send what the player does. Some messages pass through
 * unchanged, while a question first sets the clock and has its words looked up. The listeners are
 * mostly in MapLeisureObiter, which therefore needs no knowledge of message ids.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { SecureInfo } from './LeisureManager.ts';
import type { Question } from './protocol.ts';
import { LeisureOp } from './rules.ts';

/**
 * Both tables have an entry of the same name, so each gets a short name for its direction.
 */
const { LeisureMsgProxy: In } = Incoming;
const { LeisureMsgProxy: Out } = Outgoing;

/** What the player does with the questions about a safe account. */
export const SecureStep = { START: 1, ANSWER: 2, TAKE: 3 } as const;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.questionUpdate]: Partial<Question>;
    [In.secureInfo]: SecureInfo;
    [In.questionPre]: { time: number };
    [In.otherPlayerSelect]: { id: number; area: number };
    [In.updateLeisureReward]: Record<number, number>;
  }
}

export class LeisureMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(In.questionUpdate, this.__questionHandler);
    // The const assertion keeps each pair a tuple of an id and its event instead of an array of
    // mixed values.
    for (const [id, event] of [
      [In.questionPre, GEvent.QUESTION_PRE],
      [In.otherPlayerSelect, GEvent.OTHER_PLAYER_SELECT],
      [In.updateLeisureReward, GEvent.UPDATE_LEISURE_REWARD],
    ] as const)
      this.hearSignal(id, (message) => DispatcherManager.dispatch(event, message));
    // A message with isPeach set is dropped. With false or nothing the event goes out, and
    // MapLeisureObiter leads the player to the chapter.
    this.hear(In.backToCharter, ({ isPeach }: { isPeach?: boolean }) => {
      if (!isPeach) DispatcherManager.dispatch(GEvent.BACK_TO_CHARTER);
    });
    this.hear(In.secureInfo, (info: SecureInfo) => {
      // Stored before the event goes out, so that a listener can already read it from App.leisure.
      App.leisure.secureInfo = info;
      DispatcherManager.dispatch(GEvent.SECURE_INFO);
    });
  }

  /** The question has its time; what it says may come by the ids of notices. */
  private __questionHandler({ time, ...question }: Partial<Question>): void {
    // The server counts in seconds and the clock in milliseconds. This comes before the dispatch,
    // so listeners that read the clock see the new time; a missing time or 0 leaves the clock
    // alone.
    if (time) App.clock.serverTime = 1000 * time;
    const words = Object.entries(question).map(([field, value]) => [
      field,
      TemplateManager.getNoticetempStr(value),
    ]);
    // The time was taken out above, so it skips the lookup of notices and returns here as the
    // number it was.
    DispatcherManager.dispatch(GEvent.QUESTION_UPDATE, { time, ...Object.fromEntries(words) });
  }

  static sendAnswer(question: number, area: number): void {
    App.socket.sendArgs(Out.sendAnswer, LeisureOp.ANSWER, question, area);
  }

  static sendUpdateProfit(): void {
    App.socket.sendArgs(Out.sendUpdateProfit, LeisureOp.PROFIT);
  }

  static sendLeisureBarrage(text: string): void {
    // The two nulls fill the places where sendAnswer puts question and area, so the text comes
    // after them.
    App.socket.sendArgs(Out.sendLeisureBarrage, LeisureOp.COMMENT, null, null, text);
  }

  static sendLeisureReconnect(): void {
    App.socket.sendArgs(Out.sendLeisureReconnect, LeisureOp.RECONNECT);
  }

  /** The answers are the places of those chosen, one a question. */
  static sendAntiFraud(step: number, answers?: readonly number[]): void {
    App.socket.sendArgs(Out.sendAntiFraud, step, null, null, answers ?? null);
  }
}
