/*
 * Carries the messages of the mimic's game: it sends the request for draws and stores what comes
 * back in App.luckyDraw. The state is written first and the event sent after, since the listeners
 * read the store.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { LuckyPrize, LuckyWin } from './LuckyDrawManager.ts';

const In = Incoming.LuckyDrawMsgProxy;

/** The kinds of news. */
export const LuckyNews = { STATE: 1, OWN: 2, OTHERS: 3 } as const;

interface Drawn {
  levels?: LuckyPrize[];
  endTime?: number;
}

declare module '#core/net/bodies' {
  interface Bodies {
    [In.luckydrawUpdate]: LuckyPrize[];
    [In.luckydrawUpdate2]: LuckyWin[];
    [In.message606]: Drawn;
  }
}

export class LuckyDrawMsgProxy extends MessageProxy {
  static luckDrawRequest(count: number): void {
    App.socket.sendArgs(Outgoing.LuckyDrawMsgProxy.luckDrawRequest, undefined, count);
  }

  protected override addEvent(): void {
    this.hear(In.luckydrawUpdate, (personalRecord: LuckyPrize[]) =>
      this.tell(LuckyNews.OWN, { personalRecord }),
    );
    this.hear(In.luckydrawUpdate2, (crossRecord: LuckyWin[]) => this.tell(LuckyNews.OTHERS, { crossRecord }));
    this.hear(In.message606, ({ levels, endTime }: Drawn) => {
      // A missing end, or one of 0, leaves the known end as it is.
      if (endTime) {
        App.luckyDraw.endTime = endTime;
        DispatcherManager.dispatch(GEvent.LUCKYDRAW_TIME_UPDATE);
      }
      // Levels are passed on only if present, as an undefined value would overwrite the stored
      // list. The news goes out either way.
      this.tell(LuckyNews.STATE, levels ? { levels } : {});
    });
  }

  private tell(kind: number, fields: object): void {
    // The keys must be field names of the manager; the type object doesn't check them.
    Object.assign(App.luckyDraw, fields);
    DispatcherManager.dispatch(GEvent.LUCKYDRAW_UPDATE, kind);
  }
}
