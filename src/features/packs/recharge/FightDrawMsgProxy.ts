/*
 * Asks for one draw and takes the server's word on the fight draw into App.fd. A full state is
 * copied straight over App.fd.data, while a change first passes through saveLastReward, which
 * compares it with the old data. Listeners are told by event after the copy, so they read the new
 * state.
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

const In = Incoming.FightDrawMsgProxy;
const { FIGHT_DRAW } = InsideChargeType;
const ask = request<[none: undefined, draw: number]>(Outgoing.FightDrawMsgProxy.drawOneItem);

declare module '#core/net/bodies' {
  interface Bodies {
    [In.fightDrawAll]: { all?: InsideCharge[] };
    [In.fightDrawSing]: { all?: InsideCharge[] };
  }
}

export class FightDrawMsgProxy extends MessageProxy {
  static drawOneItem(): void {
    ask(undefined, FIGHT_DRAW);
  }

  protected override addEvent(): void {
    this.hear(In.fightDrawAll, ({ all = [] }: { all?: InsideCharge[] }) => {
      const state = all.find(({ id }) => id === FIGHT_DRAW);
      if (state) ObjectTwoUtil.addDeepCopy(state, App.fd.data);
      else zup.warn('The server has told nothing of the fight draw.');
      DispatcherManager.dispatch(GEvent.FIGHT_DRAW_ALL);
    });
    this.hear(In.fightDrawSing, ({ all: [entry] = [] }: { all?: InsideCharge[] }) => {
      if (entry?.id !== FIGHT_DRAW) return;
      // Has to run before the copy. It looks for a prize that is drawn in the entry but still has
      // status 0 in App.fd.data: prize 7 with 0 there and 2 here becomes lastItemId 7. After the
      // copy both would say 2.
      App.fd.saveLastReward(entry);
      ObjectTwoUtil.addDeepCopy(entry, App.fd.data);
      DispatcherManager.dispatch(GEvent.FIGHT_DRAW_SING);
    });
  }
}
