/*
 * Carries the messages of the reduced hall both ways. Incoming bodies use short names, which are
 * mapped to the fields of App.rewardHallQev before an event is sent out. The sign message is
 * handled by hand in addEvent, the others by the table given to stateMessages. Claims go out as
 * plain lists of values, in which the position counts.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { applyFields } from '#core/net/applyFields';
import { request } from '#core/net/request';
import { SocketManager } from '#core/net/SocketManager';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

const { RewardHallQevMsgProxy: In } = Incoming;
const { RewardHallQevMsgProxy: Out } = Outgoing;
/**
 * Looked up on each call, as the class below is built while the module loads.
 */
const record = () => App.rewardHallQev;
const send = (id: number, ...values: unknown[]) => SocketManager.instance.sendArgs(id, ...values);

declare module '#core/net/bodies' {
  interface Bodies {
    [In.daySignUpdate]: Partial<Record<'sc' | 'sd' | 'bq' | 'smark', number>>;
    [In.awardGetUpdate]: { award: number; days: number };
    [In.sevenLoginGetUpdate]: Partial<Record<'award' | 'days' | 'hi', number>>;
    [In.onlineTimeGetUpdate]: { hi: number; award: number };
    [In.sentTreasure]: { get: number };
  }
}

/**
 * The first message already uses the record's own names. The second has award and days too, but
 * they mean another ladder, so they are sent to loginaward and logindays. Likewise hi becomes
 * dayaward in one message and onleaward in another.
 */
export class RewardHallQevMsgProxy extends stateMessages({
  [In.awardGetUpdate]: { record, event: GEvent.AWARD_GET_UPDATE },
  [In.sevenLoginGetUpdate]: {
    record,
    fields: {
      award: { to: 'loginaward', except: 'zero' },
      days: { to: 'logindays', except: 'zero' },
      hi: { to: 'dayaward', except: 'zero' },
    },
    event: GEvent.SEVEN_LOGIN_GET_UPDATE,
  },
  [In.onlineTimeGetUpdate]: {
    record,
    fields: { hi: { to: 'onleaward', except: 'zero' }, award: 'onlineaward' },
    event: GEvent.ONLINE_TIME_GET_UPDATE,
  },
  [In.sentTreasure]: { record, event: GEvent.SENT_TREASURE },
}) {
  static readonly sendReceiveSevenDayReward = request<[day: number, extra: number]>(
    Out.sendReceiveSevenDayReward,
  );
  static readonly sendRequest = () => send(Out.sendRequest, null);
  /**
   * The null holds a place in the list. Here the day comes before it, in the two claims below
   * after it.
   */
  static readonly sendDaySign = (day: number, extra: number) => send(Out.sendDaySign, day, null, extra);
  static readonly sendgetSevenLoginReward = (day: number, extra: number) =>
    send(Out.sendgetSevenLoginReward, null, day, extra);
  static readonly sendGetOnlineTimeAward = (pack: number, extra: number) =>
    send(Out.sendGetOnlineTimeAward, null, pack, extra);

  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.daySignUpdate, (body: { smark?: number }) => {
      applyFields(body, App.rewardHallQev, {
        sc: { to: 'signCount', except: 'negative' },
        sd: { to: 'todaySign', except: 'negative' },
        bq: { to: 'resignCount', except: 'negative' },
      });
      // A body without smark sets otherGet back to 0 instead of leaving the old value.
      App.rewardHallQev.otherGet = body.smark || 0;
      // Comes last, so that listeners find the new fields already written.
      DispatcherManager.dispatch(GEvent.DAY_SIGN_UPDATE);
    });
  }
}
