/*
 * Ties the two incoming messages to the manager's records of cleared stages and drawn prizes, each
 * with the event that tells views and red dots of news. The two requests go the other way.
 */
import { App } from '#core/App';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

const { GoldMouseMsgProxy: In } = Incoming;
const { GoldMouseMsgProxy: Out } = Outgoing;

const SWEEP = 1;
const ask = request<[op: typeof SWEEP, mapId: number]>(Out.message1011);

declare module '#core/net/bodies' {
  interface Bodies {
    [In.message1099]: Partial<typeof App.goldMouse.goldMousePveInfo>;
    [In.goldMouseLuckInfo]: Partial<typeof App.goldMouse.goldLuckInfo>;
  }
}

/**
 * The records are given as functions, so App.goldMouse is looked up on use, not while the class is
 * being defined.
 */
export class GoldMouseMsgProxy extends stateMessages({
  [In.message1099]: { record: () => App.goldMouse.goldMousePveInfo, event: GEvent.GOLD_MOUSE_UPDATA },
  [In.goldMouseLuckInfo]: { record: () => App.goldMouse.goldLuckInfo, event: GEvent.GOLD_MOUSE_LUCK_INFO },
}) {
  static readonly luckDraw = request<[copy: number]>(Out.message980);
  /** Clears a stage, named by its map. */
  static readonly sweep = (mapId: number): void => ask(SWEEP, mapId);
}
