/*
 * Takes the two messages of the tomb from the server and hands them on as events. Finds go
 * straight through to whoever plays the draw and are not kept. The record and the chances are
 * stored in App.funny first, and the event that follows tells open windows to read them again.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import type { TombRate } from './activities.ts';

/** A niche that was opened, from 0, and what was in it. */
export interface TombFind {
  index: number;
  item: number;
  count: number;
}

export interface TombNews {
  record?: { name: string; tlist: number[] };
  rates?: Omit<TombRate, 'name'>[];
}

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.FunnyMsgProxy.treasureTombWon]: { list: TombFind[] };
    [Incoming.FunnyMsgProxy.treasureTombTold]: TombNews;
  }
}

/** Tells what the tomb has given, and what the player asks about it. */
export class TreasureTombMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    const { treasureTombWon, treasureTombTold } = Incoming.FunnyMsgProxy;
    this.hear(treasureTombWon, ({ list }: { list: TombFind[] }) =>
      DispatcherManager.dispatch(GEvent.TREASURE_TOMB_LOTTOR, list),
    );
    // Either part may be absent, and then the stored one stays. The rates arrive without names,
    // which are looked up by tid here, with an empty name for unknown goods.
    this.hear(treasureTombTold, ({ record, rates }: TombNews) => {
      if (record) App.funny.treasureTombRecord = record;
      if (rates)
        App.funny.optionalGandAll = rates.map((rate) => ({
          ...rate,
          name: TemplateManager.getGoodsTempsById(rate.tid)?.name ?? '',
        }));
      DispatcherManager.dispatch(GEvent.TREASURE_TOMB_UPDATE);
    });
  }
}
