/*
 * Carries the league's messages between the server and App.wulinLeague. The first three kinds are
 * described as records with an event, while the rest go through functions that reshape the body,
 * store it and only then dispatch, so that listeners read the new state. The static members send
 * requests and leave the state alone.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { OfParts } from '#core/net/bodies';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { LingXiaoMemberVo, PavilionRow } from './protocol.ts';
import { Seat } from './rules.ts';

const { WulinLeagueMsgProxy: In } = Incoming;
const { WulinLeagueMsgProxy: Out } = Outgoing;

const BANNERS = [1, 2, 3, 4];

/**
 * Types only: ties each message's key to the shape of its body.
 */
declare module '#core/net/bodies' {
  interface Bodies {
    [In.zhenManagerRename]: { msg?: string };
    [In.wushenTowerInfo]: Partial<typeof App.wulinLeague.wuShenTowerInfo>;
    [In.yaochiPeachInfo]: Partial<typeof App.wulinLeague.yaochiInfo>;
    [In.taichenZhenwuInfo]: readonly LingXiaoMemberVo[];
    [In.pavilionInfo]: Parameters<typeof takePavilion>[0];
    [In.buffInfoUpdate]: OfParts<'g'>;
    [In.lingxiaoOpen]: Partial<Pick<typeof App.wulinLeague, 'canAct' | 'redpoint'>>;
  }
}

export class WulinLeagueMsgProxy extends stateMessages({
  [In.wushenTowerInfo]: { record: () => App.wulinLeague.wuShenTowerInfo, event: GEvent.WUSHEN_TOWER_INFO },
  [In.yaochiPeachInfo]: { record: () => App.wulinLeague.yaochiInfo, event: GEvent.YAOCHI_PEACH_INFO },
  [In.lingxiaoOpen]: {
    // The record is the whole manager, so `fields` names the two values that this message may set.
    record: () => App.wulinLeague,
    fields: { canAct: {}, redpoint: {} },
    event: GEvent.LINGXIAO_OPEN,
  },
}) {
  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.taichenZhenwuInfo, takeSeats);
    this.hear(In.pavilionInfo, takePavilion);
    this.hear(In.buffInfoUpdate, takeBanners);
    // An empty or missing name is dropped without an event.
    this.hear(In.zhenManagerRename, ({ msg }: { msg?: string }) => {
      if (msg) DispatcherManager.dispatch(GEvent.ZHEN_MANAGER_RENAME, msg);
    });
  }

  static readonly receiveWuShenReward = request(Out.receiveWuShenReward);
  static readonly sendUseWushenToken = request(Out.sendUseWushenToken);
  static readonly buyChallenge = request(Out.buyChallenge);
  static readonly getGodReward = request(Out.getGodReward);

  static sendPavilion(type: number): void {
    // Arguments go by position: the two nulls keep the places before type, which is third.
    App.socket.sendArgs(Out.sendPavilion, null, null, type);
  }

  /** The bag of whoever sits in a seat. */
  static sendZhenwuGetRedBag(seat: number): void {
    App.socket.sendArgs(Out.sendZhenwuGetRedBag, null, seat);
  }

  static sendZhenwuChangeName(name: string): void {
    // The name is the fourth argument, after three empty places.
    App.socket.sendArgs(Out.sendZhenwuChangeName, null, null, null, name);
  }

  /** Peaches are counted from 1. */
  static sendYaoChiPlay(op: number, peach?: number): void {
    // Without a peach only op is sent, not op followed by an undefined.
    App.socket.sendArgs(Out.sendYaoChiPlay, op, ...(peach === undefined ? [] : [peach]));
  }
}

/** Seats that the message does not reach stay as they were. */
function takeSeats(members: readonly LingXiaoMemberVo[]): void {
  const { wulinLeague: league } = App;
  for (const member of members) {
    // A message without a master leaves the former masterInfo in place, and isMaster with it.
    if (member.type === Seat.MASTER) league.masterInfo = member;
    if (member.type === Seat.FLAG) league.flagInfo = member;
  }
  // Seats are replaced by position: two members overwrite entries 0 and 1, and entry 2 onwards
  // stays.
  for (const [index, member] of members.entries()) league.memberList.memberList[index] = member;
  // TaiChenFrame measures from this time whether it must ask again.
  league.time = App.clock.serverTime;
  DispatcherManager.dispatch(GEvent.TAICHEN_ZHENWU_INFO);
}

function takePavilion({
  list = [],
  notice = [],
}: {
  list?: (PavilionRow | null)[];
  notice?: string[];
}): void {
  // Rows may be null; without them checkPavilion can read count from each row.
  App.wulinLeague.plist = list.filter((row) => row !== null && row !== undefined);
  App.wulinLeague.slist = notice;
  DispatcherManager.dispatch(GEvent.PAVILION_INFO);
}

function takeBanners(body: Record<string, number>): void {
  // Banner 2 is read from g_2. A part that is not sent becomes undefined, which fails the test `>=
  // 1` and so counts as not held.
  App.wulinLeague.buffInfo = Object.fromEntries(BANNERS.map((banner) => [banner, body[`g_${banner}`]]));
  DispatcherManager.dispatch(GEvent.BUFF_INFO_UPDATE);
}
