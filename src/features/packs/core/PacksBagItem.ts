/*
 * Adds the needed VIP grade to the title of a row while one of the pack's gates is shut.
 */
import { BagRow } from '#activities/BagRow';
import { gatesOf } from '#activities/bags';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import type { Goal } from '#widgets/goals/ClaimRow';

/** A pack with the VIP grade that it still takes. */
export class PacksBagItem extends BagRow {
  protected override get goal(): Goal | undefined {
    const { goal, data: bag } = { goal: super.goal, data: this.data };
    if (!goal || !bag || gatesOf(bag).every(({ test }) => test())) return goal;
    // The grade is p1 of the first condition: 3 adds VIP 3, and a missing one reads VIP 0.
    const need = Language.getString('packs_vip', bag.conditionList[0]?.p1 ?? 0);
    return { ...goal, title: `${goal.title} <font color='${Color.C_S}'>${need}</font>` };
  }
}
