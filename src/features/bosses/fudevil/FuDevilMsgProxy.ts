import { App } from '#core/App';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

const { FuDevilMsgProxy: Out } = Outgoing;

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.FuDevilMsgProxy.fuDevilReturn]: Partial<typeof App.fuDevil.fuDevilInfo>;
  }
}

export class FuDevilMsgProxy extends stateMessages({
  [Incoming.FuDevilMsgProxy.fuDevilReturn]: {
    record: () => App.fuDevil.fuDevilInfo,
    event: GEvent.FU_DEVIL_RETURN,
  },
}) {
  /** Seals a devil from afar, by its place from 1 on. */
  static readonly fuDevilSend = request<[chapter: number]>(Out.fuDevilSend);

  /** The same for one that has broken out again. */
  static fuDevilNewMopping(chapter: number): void {
    App.socket.sendArgs(Out.fuDevilNewMopping, null, chapter, 0);
  }
}
