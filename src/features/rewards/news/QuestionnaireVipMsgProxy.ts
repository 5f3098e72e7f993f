import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { whenConnected } from '#core/net/whenConnected';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

const Out = Outgoing.QuestionnaireVipMsgProxy;

/** What the player answers, by the first value of the request. */
export const Survey = { QUESTIONNAIRE: 1, FEEDBACK: 3 } as const;

/** By the place of the question, counted from 1. */
export type Answers = Record<string, { name: string; desc: string }>;

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.QuestionnaireVipMsgProxy.questionVipUpdate]: { s_1?: number | null; s_3?: number | null };
  }
}

/** Carries what players have to say to the server. */
export class QuestionnaireVipMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.QuestionnaireVipMsgProxy.questionVipUpdate, this.__stateHandler);
  }

  private __stateHandler({ s_1, s_3 }: { s_1?: number | null; s_3?: number | null }): void {
    if (typeof s_1 === 'number') {
      App.playerVo.hasAnswer = s_1 > 0;
      DispatcherManager.dispatch(GEvent.QUESTION_VIP_UPDATE);
    }
    if (s_3) {
      App.playerVo.hadFeedBack = s_3 > 0;
      DispatcherManager.dispatch(GEvent.FEED_BACK_UPDATE);
    }
  }

  /** Words, and how content the player is, from 1 to 5. */
  static sendAnswer(content: string, e: number): void {
    whenConnected(() => App.socket.sendArgs(Out.sendAnswer, Survey.QUESTIONNAIRE, e, 0, { c: content }));
  }

  static sendFeedBack(answers: Answers): void {
    whenConnected(() =>
      App.socket.sendArgs(Out.sendFeedBack, Survey.FEEDBACK, undefined, undefined, answers),
    );
  }

  /** The survey of a timed activity; the answers by their places, counted from 1. */
  static sendTalkPlanning(bag: number, answers: Record<string, string>): void {
    App.socket.sendArgs(Out.sendTalkPlanning, 0, undefined, undefined, bag, answers);
  }
}
