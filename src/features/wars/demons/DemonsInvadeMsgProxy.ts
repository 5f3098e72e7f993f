/*
 * Carries the messages of the ark between the server and the manager. Each handler writes into the
 * manager first and then sends an event, so that panels which read the manager on that event find
 * the new values. The static methods only send; what they bring about comes back through the
 * handlers.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { Defender, Hero } from './DemonsInvadeManager.ts';

const { DemonsInvadeMsgProxy: Tell } = Incoming;
const { DemonsInvadeMsgProxy: Ask } = Outgoing;

/**
 * Adds the bodies of these messages to the shared interface by declaration merging; it exists for
 * the type checker only.
 */
declare module '#core/net/bodies' {
  interface Bodies {
    [Tell.demonsIPlayer]: object;
    [Tell.demonsISupper]: object;
    [Tell.demonsIWorship]: Hero;
    [Tell.demonsIPve]: object;
    [Tell.demonsIPveRank]: { rankList: Defender[]; level?: number };
  }
}

export class DemonsInvadeMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Tell.demonsIPlayer, this.__demonsIPlayerHandler);
    this.hear(Tell.demonsISupper, this.__demonsISupperHandler);
    this.hear(Tell.demonsIWorship, this.__demonsIWorshipHandler);
    this.hear(Tell.demonsIPve, this.__demonsIPveHandler);
    this.hear(Tell.demonsIPveRank, this.__demonsIPveRankHandler);
  }

  private __demonsIPlayerHandler(info?: object): void {
    if (!info) return;
    // The manager keeps its record and has the message copied into it, so fields can be shared
    // with other messages.
    this.oto(info, App.demonsInvade.info);
    DispatcherManager.dispatch(GEvent.DEMONS_INVADE_UPDATE);
  }

  private __demonsISupperHandler(supports?: object): void {
    // Supports live in the same record as the player's state, so the same copying and the same
    // event serve them.
    this.__demonsIPlayerHandler(supports);
  }

  private __demonsIWorshipHandler(hero?: Hero): void {
    if (!hero) return;
    // Unlike the records above, the hero is replaced as a whole; nothing of the former one stays.
    App.demonsInvade.worshipObj = hero;
    DispatcherManager.dispatch(GEvent.DEMONS_INVADE_UPDATE);
  }

  private __demonsIPveHandler(siege?: object): void {
    if (!siege) return;
    this.oto(siege, App.demonsInvade.pveInfo);
    DispatcherManager.dispatch(GEvent.DEMONS_INVADE_PVE_UPDATE);
  }

  private __demonsIPveRankHandler(end?: { rankList: Defender[]; level?: number }): void {
    if (!end) return;
    App.demonsInvade.pveRank = end.rankList;
    // A level of 0 or none counts as wave 1. It is set before the event goes out, since the
    // closing popup reckons the waves held from it.
    App.demonsInvade.pveInfo.curLevel = end.level || 1;
    DispatcherManager.dispatch(GEvent.DEMONS_INVADE_PVE_OVER);
  }

  static sendDemonsILike(operation: number, value: number): void {
    App.socket.sendArgs(Ask.sendDemonsILike, operation, value);
  }
  static sendDemonsISupport(operation: number, value: number): void {
    App.socket.sendArgs(Ask.sendDemonsISupport, operation, value);
  }
  static sendDemonsIInspire(kind = 0): void {
    App.socket.sendArgs(Ask.sendDemonsIInspire, kind);
  }
  static sendAttentionSuper(kind = 0, operation = 0, value = 0): void {
    App.socket.sendArgs(Ask.sendAttentionSuper, kind, operation, value);
  }
}
