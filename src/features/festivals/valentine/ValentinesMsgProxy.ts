import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { ValentinesVo } from './ValentinesManager.ts';

const In = Incoming.ValentinesMsgProxy;

export type BoardNews = Partial<Omit<ValentinesVo, 'bigpreview'>>;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.valentinesInfo]: BoardNews;
    [In.valentinesLayreReward]: Partial<Pick<ValentinesVo, 'bigpreview'>>;
  }
}

export class ValentinesMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(In.valentinesInfo, this.__infoHandler);
    this.hear(In.valentinesLayreReward, this.__rewardHandler);
  }

  /** Throws the dice so often at once, by the first bag of the board. */
  static readonly sendRoll = request<[empty: '', bag: number, count: number]>(
    Outgoing.FunnyMsgProxy.message86,
  );

  /** Layer and goods stay while nothing else is said of them; place and face are always new. */
  private __infoHandler({ layer, position, preview, roll }: BoardNews): void {
    const { valentinesVo: vo } = App.valentines;
    vo.layer = layer || vo.layer;
    vo.position = position || 0;
    vo.preview = preview || vo.preview;
    vo.roll = roll || 0;
    DispatcherManager.dispatch(GEvent.VALENTINES_INFO);
  }

  private __rewardHandler({ bigpreview = '' }: Partial<Pick<ValentinesVo, 'bigpreview'>>): void {
    App.valentines.valentinesVo.bigpreview = bigpreview;
    DispatcherManager.dispatch(GEvent.VALENTINES_LAYRE_REWARD);
  }
}
