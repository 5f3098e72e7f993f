import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import { Store } from './protocol.ts';

export interface WeekReward {
  /** The experience that the week takes. */
  target: number;
  /** Its number, from 1. */
  index: number;
  /** 1 can be claimed, 2 is out of reach, 3 is claimed. */
  state: 1 | 2 | 3;
}

const GOODS = 567;

/** A reward for what the ship has learnt this week. */
export class FamilyWarShipWeekItem extends ClaimRow<WeekReward | undefined> {
  protected override get goal(): Goal | undefined {
    if (!this.data) return undefined;
    const { target, index, state } = this.data;
    const progress = App.family.shipInfo.week_gp;
    return {
      title: Language.getString('familywarship12'),
      progress,
      target,
      claimed: state === 3,
      goods: TemplateManager.getPreviewGInfo(GOODS, index),
      claim: (row) =>
        void sendOnce(
          row,
          () => FamilyMsgProxy.warShipStore(Store.WEEK, index),
          GEvent.FAMILY_WAR_SHIP_INFO,
          { isQuick: true },
        ),
    };
  }
}
