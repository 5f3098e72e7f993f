/*
 * Ties the child messages to the client's record: what comes in is a part of childInfo, and what
 * goes out is an operation with its arguments. The table below gives the event that belongs to a
 * changed field, and the pages listen for these events to draw themselves again.
 */
import { App } from '#core/App';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { ChildOp } from './operations.ts';

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.ChildMsgProxy.childInfoUpdate]: Partial<typeof App.child.childInfo>;
  }
}

export class ChildMsgProxy extends stateMessages({
  [Incoming.ChildMsgProxy.childInfoUpdate]: {
    // A function, so App.child is looked up when the record is needed and not while this module
    // loads.
    record: () => App.child.childInfo,
    event: {
      skinUpGradeInfo: GEvent.CHILD_SKIN_UPGRADE,
      upGradeInfo: GEvent.CHILD_UPGRADE,
      skillUpGradeInfo: GEvent.CHILD_SKILL_UPGRADE,
      childGrowInfo: GEvent.CHILD_GROW_UPDATE,
      childList: GEvent.CHILD_INFO_UPDATE,
      childAloneList: GEvent.CHILD_ALONE,
      vipBornTimes: GEvent.CHILD_MASTER_INFO_UPDATE,
      isOpenFirst: GEvent.CHILD_MASTER_INFO_UPDATE,
      fed: GEvent.CHILD_SWALLOW_UPDATE,
      born: GEvent.CHILD_BORN,
    },
  },
}) {
  /** A birth names its way, a meal the spare cards, and who stands by the kind of child. */
  static readonly sendChildOp = request<[op: ChildOp, wayOrKind: number, cards?: readonly number[]]>(
    Outgoing.ChildMsgProxy.sendChildOp,
  );
}
