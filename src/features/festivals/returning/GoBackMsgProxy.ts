/*
 * Carries the messages of the return in both directions. What the server sends is copied into the
 * one `gobackVo`, and then an event tells the views, which read the record again. Claims go out by
 * the number of a day, an amount or a box.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { gate, passes } from '#core/gates/passes';
import { isopen } from '#core/gates/switches';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { GoBackVO } from './GoBackVO.ts';

const In = Incoming.GoBackMsgProxy;
const Out = Outgoing.GoBackMsgProxy;

/** The server's switch for all of it. */
const SWITCH = 1076;

/**
 * Both must hold: the switch for the feature as a whole, and the player's own record.
 */
export const isReturnOpen = (): boolean => isopen(SWITCH) && !!App.goback.gobackVo.open;

/** Claims are only sent while the event is on. */
function whileOpen(id: number): (index: number) => void {
  return (index) => {
    // The gate is asked at each call, not when the claim is defined, so a page left open past the
    // end sends nothing.
    if (passes(gate(isReturnOpen, 'public035'))) App.socket.sendArgs(id, undefined, index);
  };
}

/**
 * A function, so that the record is looked up when a message comes and not while modules load.
 */
const record = () => App.goback.gobackVo;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.gobakBuyInfo]: { directCount?: number };
    [In.gobackTreasure]: Partial<GoBackVO>;
  }
}

export class GoBackMsgProxy extends stateMessages({
  [In.gobakcInfo]: { record, event: GEvent.GOBACK_INFO },
}) {
  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.gobakBuyInfo, this.__gobakBuyInfoHandler);
    this.hear(In.gobackTreasure, (news: Partial<GoBackVO>) => {
      // Copied before the event goes out, because its listeners read `digs` from the record.
      this.oto(news, record());
      DispatcherManager.dispatch(GEvent.GOBACK_TREASURE, news.found);
    });
  }

  private __gobakBuyInfoHandler(news: { directCount?: number }): void {
    const { gobackVo } = App.goback;
    this.oto(news, gobackVo);
    // The message calls the mask `directCount`, while the rows read `buy`. If the message leaves
    // it out, the old mask stays.
    gobackVo.buy = news.directCount ?? gobackVo.buy;
    DispatcherManager.dispatch(GEvent.GOBACK_INFO);
  }

  static readonly getLoginReward = whileOpen(Out.getLoginReward);
  static readonly getChargeReward = whileOpen(Out.getChargeReward);
  static readonly getTaskReward = whileOpen(Out.getTaskReward);
  /**
   * Not wrapped in `whileOpen`: the trail's view has that gate itself, before its draw begins.
   */
  static readonly getTreasureReward = request(Out.getTreasureReward);

  /** Takes a pack that costs nothing. */
  static getBuyReward(index: number): void {
    App.socket.sendArgs(Out.getBuyReward, 1, index);
  }
}
