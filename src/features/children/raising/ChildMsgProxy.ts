import { App } from '#core/App';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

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
      shareCap: GEvent.CHILD_SWALLOW_UPDATE,
    },
  },
}) {}
