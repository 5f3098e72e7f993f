import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { SeenDraws } from '#widgets/prizes/SeenDraws';
import type { ChildInfo } from './ChildInfo.ts';
import type { ChildOp } from './operations.ts';

/** With a birth comes its number, by which the client knows whether it has shown it. */
type ChildMessage = Partial<ChildInfo> & { draw?: number };

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.ChildMsgProxy.childInfoUpdate]: ChildMessage;
  }
}

export class ChildMsgProxy extends stateMessages({
  [Incoming.ChildMsgProxy.childInfoUpdate]: {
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
    },
  },
}) {
  /** A birth names its way, a meal the spare cards, and who stands by the kind of child. */
  static readonly sendChildOp = request<[op: ChildOp, wayOrKind: number, cards?: readonly number[]]>(
    Outgoing.ChildMsgProxy.sendChildOp,
  );

  private readonly births = new SeenDraws();

  protected override addEvent(): void {
    super.addEvent();
    this.hear(Incoming.ChildMsgProxy.childInfoUpdate, ({ born, draw }: ChildMessage) => {
      if (born && this.births.isNew(draw)) DispatcherManager.dispatch(GEvent.CHILD_BORN);
    });
  }
}
