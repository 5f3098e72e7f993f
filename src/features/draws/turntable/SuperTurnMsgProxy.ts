import type { TurntableNews } from '#activities/turntables/turntables';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { SeenDraws } from '#widgets/prizes/SeenDraws';

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.FunnyMsgProxy.superTurnInfo]: TurntableNews;
  }
}

export class SuperTurnMsgProxy extends MessageProxy {
  private readonly seen = new SeenDraws();

  protected override addEvent(): void {
    this.hear(Incoming.FunnyMsgProxy.superTurnInfo, ({ draw, ...news }: TurntableNews) => {
      Object.assign(App.superTurn.superTurnVO, news);
      const sector = news.result && this.seen.isNew(draw) ? news.result : undefined;
      DispatcherManager.dispatch(GEvent.SUPER_TURN_UPDATE, sector);
    });
  }
}
