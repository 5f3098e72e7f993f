/*
 * Lists the rebate tiers with the taken ones last, under the sum of jade spent.
 */
import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { setScene } from '#widgets/figure/SceneView';

/** Vouchers for the jade that was spent. */
export class UseRebateView extends ActivityPage {
  /** What was taken goes to the end. */
  protected override bagsOf({ bagList }: FunnyVo): FunnyBagData[] {
    const isTaken = ({ status }: FunnyBagData) => status === BagStatus.DONE;
    // Tiers 1, 2, 3 with 1 taken become 2, 3, 1. The result is a new array: the record must keep
    // its order, as the bits of the taken tiers follow it.
    return [...bagList.filter((bag) => !isTaken(bag)), ...bagList.filter(isTaken)];
  }

  protected override draw(): void {
    setScene(this, {
      note: Language.getString('jade_spent'),
      value: Language.getString('gift_jade', App.funny.useRebateInfo._count),
    });
  }
}
