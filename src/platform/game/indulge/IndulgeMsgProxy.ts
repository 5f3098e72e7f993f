import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GApp } from '#core/GApp';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

interface IndulgeMessage {
  isInAAS?: boolean | number;
  /** Seconds online. */
  t?: number;
  /** The server second at which a minor's playing time ends. */
  end?: number;
  /** The age class by which the server knows the player: it has checked an identity. */
  age?: number;
}

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.IndulgeMsgProxy.indulgeUpdate]: IndulgeMessage;
  }
}

export class IndulgeMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.IndulgeMsgProxy.indulgeUpdate, this.__indulgeUpdateHandler);
  }

  private __indulgeUpdateHandler({ isInAAS, t = 0, end, age }: IndulgeMessage): void {
    const { indulge } = App;
    Object.assign(indulge.indulgeVO, { isInAAS: !!isInAAS, initTime: t, time: GApp.timer });
    if (age !== undefined) indulge.indulgeVO.isRegistered = true;
    if (end !== undefined) indulge.gameoverTime = end;
    if (age !== undefined) indulge.initStatus(age);
    else if (end !== undefined) indulge.checkTotalTimeLimit();
    DispatcherManager.dispatch(GEvent.INDULGE_UPDATE);
  }

  /** Registers the player with a real name and an identity number. */
  static sendIndulgeRegister(name: string, identity: string): void {
    App.socket.sendArgs(Outgoing.IndulgeMsgProxy.sendIndulgeRegister, null, null, null, name, identity);
  }
}
