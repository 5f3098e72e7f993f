import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

/** What a god has had, by the id of his activity. */
interface Gifts {
  id: number;
  p1: number;
  p2: number;
  p3: number;
}

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.CallGodMsgProxy.callGodItem]: Gifts;
  }
}

export class CallGodMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.CallGodMsgProxy.callGodItem, ({ id, ...gifts }: Gifts) => {
      const record = App.funny.findFunnyVoById(id);
      if (record) Object.assign(record, gifts);
      DispatcherManager.dispatch(GEvent.CALL_GOD_ITEM, id);
    });
  }

  /** Gives a god one of his gifts, counted from 1; 0 calls him once he has had them all. */
  static readonly requestCultivate = request<[bag: number, mission: number]>(
    Outgoing.CallGodMsgProxy.requestCultivate,
  );
}
