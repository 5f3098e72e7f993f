/*
 * Sends claims for the recharge activities and keeps App.ic.insideChargeObj in step with the
 * server. The full state comes in message1167; message1168 then changes one entry of it in place.
 * Both end in INSIDE_CHARGE, on which the pages read the manager again.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { InsideChargeType } from '#core/tables/InsideChargeType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { ObjectTwoUtil } from '#core/text/ObjectTwoUtil';
import { zup } from '#core/zup';
import type { InsideCharge } from './InsideChargeManager.ts';

const In = Incoming.InsideChargeMsgProxy;
const ask = request<[zero: 0, bag: number, count: number]>(Outgoing.InsideChargeMsgProxy.requestGetReward);

/** Which place of the full state an entry has. Others keep theirs elsewhere. */
const PLACES: Record<number, number | undefined> = {
  [InsideChargeType.LEI_CHONG_TYPE]: 0,
  [InsideChargeType.LIAN_CHONG_TPYE]: 1,
};

declare module '#core/net/bodies' {
  interface Bodies {
    [In.message1168]: { all?: InsideCharge[] };
  }
}

export class InsideChargeMsgProxy extends MessageProxy {
  static requestGetReward(bag: number, count = 1): void {
    ask(0, bag, count);
  }

  protected override addEvent(): void {
    this.hear(In.message1167, (body: object) => {
      ObjectTwoUtil.addDeepCopy(body, App.ic.insideChargeObj);
      DispatcherManager.dispatch(GEvent.INSIDE_CHARGE);
    });
    this.hear(In.message1168, ({ all = [] }: { all?: InsideCharge[] }) => {
      const known = App.ic.insideChargeObj.all;
      // Without the full state there is no entry to change, so the change is dropped and no event
      // goes out.
      if (!known) return;
      // An empty list gives no id and so no place; it then ends in the warning below.
      const place = PLACES[all[0]?.id];
      if (all.length !== 1) zup.warn('A change of the recharge activities has one entry.');
      else if (place !== undefined) ObjectTwoUtil.addDeepCopy(all[0], known[place]);
      // Goes out even if nothing was copied, as for an activity that has no place here.
      DispatcherManager.dispatch(GEvent.INSIDE_CHARGE);
    });
  }
}
