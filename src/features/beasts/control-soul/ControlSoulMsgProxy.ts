/*
 * Takes in the server's answers about the kites and offers two of the requests. Answers on levels,
 * stars and kites go through stateMessages, each tied to a record of App.controlSoulManager and an
 * event. Draw answers are handled here by hand, because the pool before must be kept to tell what
 * a draw took.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { DrawPool } from './ControlSoulManager.ts';

const { ControlSoulMsgProxy: In } = Incoming;
const { ControlSoulMsgProxy: Out } = Outgoing;

/** What is done with the pool. */
export const DrawOp = { DRAW: 1, REFRESH: 2 } as const;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.csDraw]: DrawPool;
    [In.csPartUpgrade]: Partial<typeof App.controlSoulManager.partUpgData>;
    [In.csPartStar]: Partial<typeof App.controlSoulManager.partStarData>;
    [In.csGroupUpgrade]: Partial<typeof App.controlSoulManager.groupUpgData>;
  }
}

export class ControlSoulMsgProxy extends stateMessages({
  [In.csPartUpgrade]: { record: () => App.controlSoulManager.partUpgData, event: GEvent.CS_PART_UPGRADE },
  [In.csPartStar]: { record: () => App.controlSoulManager.partStarData, event: GEvent.CS_PART_STAR },
  [In.csGroupUpgrade]: { record: () => App.controlSoulManager.groupUpgData, event: GEvent.CS_GROUP_UPGRADE },
}) {
  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.csDraw, (pool: DrawPool) => {
      const manager = App.controlSoulManager;
      // The old pool has to move before the new one is stored, since getDrawItem subtracts one
      // from the other. An empty pool isn't kept, so the first answer doesn't pass for a draw.
      if (Object.keys(manager.curDrawData).length) manager.lastDrawData = manager.curDrawData;
      manager.curDrawData = { ...pool };
      DispatcherManager.dispatch(GEvent.CS_DRAW);
    });
  }

  static readonly getPartUpgHandler = request<[mode: number, part: number]>(Out.getPartUpg);
  static readonly getDraw = request<[op: number, count?: 1 | 10]>(Out.getDraw);
}
