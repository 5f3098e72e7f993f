/*
 * Carries the feast's messages between the server and the client. Lists of records that come in
 * replace those on App.charm, and a CHARM_INFO_UPDATE event then tells whoever listens. A gift
 * that comes in plays its effect, outdates the rankings and, for the giver alone, turns into a
 * line in the world chat. Requests about a bag go out through one static method, whose operation
 * says what is wanted.
 */
import { App } from '#core/App';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { Channel } from '#core/chat/channels';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { Language } from '#core/text/Language';
import { zup } from '#core/zup';
import { CharmRankEffect, type RoseGift } from './CharmRankEffect.ts';
import type { CharmOp, RoseRecord } from './records.ts';

const In = Incoming.CharmMsgProxy;

/** What to do with a bag. Roses go to somebody, and some number of some kind. */
type Operation =
  | { op: typeof CharmOp.SEND; uid: number | string; tid: number; num: number }
  | { op: typeof CharmOp.CALL | typeof CharmOp.CLAIM };

/**
 * Merges these ids into the shared table of bodies, which ties each to the type of what comes
 * under it.
 */
declare module '#core/net/bodies' {
  interface Bodies {
    [In.message1234]: RoseGift;
    [In.charmInfoUpdate]: readonly RoseRecord[];
    [In.charmInfoUpdate2]: readonly RoseRecord[];
    [In.charmInfoUpdate3]: readonly RoseRecord[];
  }
}

export class CharmMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(In.message1234, this.__giftHandler);
    for (const [id, list] of [
      [In.charmInfoUpdate, 'referrerArr'],
      [In.charmInfoUpdate2, 'sendList'],
      [In.charmInfoUpdate3, 'getList'],
    ] as const)
      this.hear(id, (records: RoseRecord[]) => {
        // An empty list is dropped here: the records held so far stay, and no event goes out.
        if (!records.length) return;
        // Stored before the event, so that listeners find the new records.
        App.charm[list] = records;
        DispatcherManager.dispatch(GEvent.CHARM_INFO_UPDATE);
      });
  }

  static sendSendCharm(bag: number, operation: Operation): void {
    App.socket.sendArgs(Outgoing.CharmMsgProxy.sendSendCharm, null, null, null, bag, operation);
  }

  /** Everybody sees the roses; who gave them tells of it, too. */
  private __giftHandler(gift: RoseGift): void {
    // The effect disposes of itself when its film ends or its patience runs out, so no reference
    // is kept.
    GObj.create(CharmRankEffect).show(gift);
    // Whoever was given them stands higher.
    App.rank.outdate();
    // Ids come as numbers or as strings, so both are compared as text: 7 and "7" are the same
    // player.
    if (String(gift.uid) !== String(App.playerVo.uid)) return;
    const rose = TemplateManager.getGoodsTempsById(App.charm.rose);
    if (rose)
      ChatMsgProxy.sendChatMsg(
        Channel.WORLD,
        Language.getString('charm7', gift.accept, gift.count, rose.name ?? ''),
      );
    else zup.warn('There are no goods for the flowers of the feast.');
  }
}
