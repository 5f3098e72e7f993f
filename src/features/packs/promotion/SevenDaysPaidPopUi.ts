/*
 * Tells the shared popup which bags make up the paid line, which bag sells it and whether that is
 * bought. Every answer is read from the record passed in.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { PaidTrackPopup } from '#activities/PaidTrackPopup';
import { BagStatus } from '#activities/records';
import { isStep } from './activities.ts';

const PAID = 2;

/** The paid line of the seven days. */
export class SevenDaysPaidPopUi extends PaidTrackPopup {
  /** What was reached already comes at once. */
  protected override isReached({ actData }: FunnyVo, { totalFinish }: FunnyBagData): boolean {
    // Goes by the points and not by the status of the bag; missing points count as 0.
    return (actData.p1 ?? 0) >= totalFinish;
  }

  protected paidBags({ bagList }: FunnyVo): FunnyBagData[] {
    return bagList.filter(({ conditionList: [terms] }) => terms?.p2 === PAID);
  }

  protected offerOf({ bagList }: FunnyVo): FunnyBagData | undefined {
    return bagList.find((bag) => !isStep(bag));
  }

  protected isBought(record: FunnyVo): boolean {
    // Without an offer this is false, as for one not yet bought.
    return this.offerOf(record)?.status === BagStatus.DONE;
  }
}
