/*
 * Takes the server's messages about ship fights into the shared App.battleahip and passes the news
 * on as events, and offers the request that starts an operation. The views never see a message
 * body: they read the manager after an event, or get the finished fight along with it.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { FightRecord } from './protocol.ts';

const { BattleshipMsgProxy: In } = Incoming;

/**
 * Ties the three messages to the shapes of their bodies for the type checker; nothing is checked
 * at run time.
 */
declare module '#core/net/bodies' {
  interface Bodies {
    [In.battleshipUpdate]: { close_time?: number; challengeCount?: number };
    [In.battleshipAtk]: FightRecord;
    [In.message954]: Record<string, { content?: FightRecord }>;
  }
}

export class BattleshipMsgProxy extends MessageProxy {
  /** What it does says `Fight`. */
  static readonly sendBattleshipAtk = request<[op: number, value?: number]>(
    Outgoing.BattleshipMsgProxy.sendBattleshipAtk,
  );

  protected override addEvent(): void {
    this.hear(In.battleshipUpdate, this.__updateHandler);
    this.hear(In.battleshipAtk, this.__fightHandler);
    this.hear(In.message954, this.__reportsHandler);
  }

  private __updateHandler(body?: { close_time?: number; challengeCount?: number }): void {
    if (!body) return;
    // A field left out of the body resets its value to 0 instead of keeping the old one.
    App.battleahip.close_time = body.close_time ?? 0;
    App.battleahip.atk_count = body.challengeCount ?? 0;
    DispatcherManager.dispatch(GEvent.BATTLESHIP_UPDATE);
  }

  private __fightHandler(body?: FightRecord): void {
    if (!body) return;
    const fight = App.battleahip.getASingleBattleVo(body);
    // A record without warProcess gives no fight. The list then stays as it is, but the event
    // below still goes out, with undefined.
    if (fight) App.battleahip.battleshipList.push(fight);
    DispatcherManager.dispatch(GEvent.BATTLESHIP_ATK, fight);
  }

  private __reportsHandler(body?: Record<string, { content?: FightRecord }>): void {
    // Replaces the whole list, in the numeric order of the keys, and sends no event; an open list
    // shows it at its next initData.
    if (body) App.battleahip.battleshipList = App.battleahip.getAllASingleBattle(body);
  }
}
