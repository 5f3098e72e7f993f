/*
 * Turns one bag of the rebate by days into a row with title, progress and goods. The bag's status
 * decides whether the row counts as claimable or claimed; a row without a bag has no goal.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { InsideChargeMsgProxy } from './InsideChargeMsgProxy.ts';

/** What so many days with a recharge bring. */
export class NewRebateItem extends ClaimRow<FunnyBagData | undefined> {
  override get canUpgrade(): boolean {
    return this.data?.status === BagStatus.CLAIMABLE;
  }

  protected override get goal(): Goal | undefined {
    const { data: bag } = this;
    // Days beyond the target are cut off, so 9 days towards 7 show as 7 of 7.
    return (
      bag && {
        title: Language.getString('rebate_day', bag.totalFinish),
        progress: Math.min(bag.haveFinish, bag.totalFinish),
        target: bag.totalFinish,
        claimed: bag.status === BagStatus.DONE,
        goods: bag.getGoods(),
        // The bag's id is the tid of its row in the template table, which is what the server is
        // asked for.
        claim: () =>
          void sendOnce(this, () => InsideChargeMsgProxy.requestGetReward(bag.id), GEvent.INSIDE_CHARGE, {
            isQuick: true,
          }),
        go: () => SwitchHelps.openRecharge(),
      }
    );
  }
}
