/*
 * Carries the rat's messages between the server and App.goldRat. Both kinds of news end in take,
 * which writes them onto the manager and then tells the views.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

const { GoldRatMsgProxy: In } = Incoming;
const { GoldRatMsgProxy: Out } = Outgoing;

interface Challenges {
  count?: number;
  buyCount?: number;
  t?: number;
}

interface Progress {
  curLevel?: number;
  getStatus?: number;
  damage?: number;
  time?: number;
}

declare module '#core/net/bodies' {
  interface Bodies {
    [In.goldRatUpdate]: Challenges;
    [In.getNum]: Progress;
  }
}

export class GoldRatMsgProxy extends MessageProxy {
  /** 1 and the number of a damage reward, from 1 on. */
  static readonly sendGoldRatGet = request<[operation: 1, reward: number]>(Out.sendGoldRatGet);
  static readonly sendGoldRatAdd = request<[operation: 2]>(Out.sendGoldRatAdd);

  protected override addEvent(): void {
    // A missing field counts as 0 and not as unchanged.
    this.hear(In.goldRatUpdate, ({ count = 0, buyCount = 0, t = 0 }: Challenges) =>
      take({ count, buyCount, t }),
    );
    // Time is the exception: if it is missing or 0, nothing is spread and mapTime keeps its value.
    this.hear(In.getNum, ({ curLevel = 1, getStatus = 0, damage = 0, time }: Progress) =>
      take({ level: curLevel, getNum: getStatus, todayDamage: damage, ...(time && { mapTime: time }) }),
    );
  }
}

/**
 * The keys must be named just like the manager's fields, since the type object lets any others
 * pass. The event comes after the assignment, because listeners read the manager and not the
 * message.
 */
function take(fields: object): void {
  Object.assign(App.goldRat, fields);
  DispatcherManager.dispatch(GEvent.GOLD_RAT_UPDATE);
}
