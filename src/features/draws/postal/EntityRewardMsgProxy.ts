/*
 * Asks the server about the wheel whenever the activity list arrives, and passes its answers on as
 * events. News is merged into the shared state before an event goes out, so listeners that read
 * the state find the new values.
 */
import { isOf } from '#activities/Activity';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { ActivityRecord } from '#activities/records';
import type { TurntableNews } from '#activities/turntables/turntables';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { postWheel } from './activities.ts';

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.FunnyMsgProxy.entityInfo]: TurntableNews;
  }
}

export class EntityRewardMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    // The button in the bar shows how many spins there are.
    this.hear(Incoming.FunnyMsgProxy.funnyTemp, ({ allAct = [] }: { allAct?: ActivityRecord[] }) => {
      const wheel = allAct.find((record) => isOf(postWheel, record));
      if (wheel) FunnyMsgProxy.sendSuperTurnRecord2(wheel.id, 1);
    });
    this.hear(Incoming.FunnyMsgProxy.entityInfo, (news: TurntableNews) => {
      // Only the fields that this news carries are overwritten, so news without records leaves the
      // earlier ones in place.
      Object.assign(App.entityReward.entityRewardVO, news);
      if (news.notices || news.records) DispatcherManager.dispatch(GEvent.ENTITY_REWARD_EVENT);
      DispatcherManager.dispatch(GEvent.ENTITY_REWARD_RESULT, news.result);
    });
  }
}
