/*
 * Carries the state of announced functions between server and client. An incoming message sets the
 * flags of each preview and then raises `FUN_OPEN_GET`; claims and notes of an announcement go out
 * through one request.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { NumberUtil } from '#core/text/NumberUtil';

export const PreviewRequest = { CLAIM: 1, ANNOUNCED: 2 } as const;

/** Bits of 32 in each number. */
export interface PreviewState {
  open?: number[];
  broad?: number[];
}

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.PreviewMsgProxy.message96]: PreviewState;
  }
}

export class PreviewMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.PreviewMsgProxy.message96, this.__stateHandler);
  }

  /**
   * Each message is the whole state: a bit that is not set turns its flag back to false. `open`
   * tells of rewards taken, not of functions opened.
   */
  private __stateHandler({ open = [], broad = [] }: PreviewState): void {
    for (const preview of Object.values(App.preview.indexDict)) {
      preview.status = !!NumberUtil.getBitByArr(open, preview.index);
      preview.board = !!NumberUtil.getBitByArr(broad, preview.index);
    }
    // Only after the loop, so that listeners find all previews up to date.
    DispatcherManager.dispatch(GEvent.FUN_OPEN_GET);
  }

  static sendGetFuncOpen(request: number, index: number): void {
    App.socket.sendArgs(Outgoing.PreviewMsgProxy.sendGetFuncOpen, request, index);
  }
}
