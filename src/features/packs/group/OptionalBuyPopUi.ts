/*
 * Lays the slots of an activity's bags out as one row of places and tells which reward sits on a
 * place. placesOf numbers the slots across the bags; chosenAt turns such a number back into a bag
 * and a slot and looks the choice up in optionalBuyInfo. The update event redraws the tiers.
 */
import { ChoicePopup } from '#activities/choices/ChoicePopup';
import { type ChoicePlace, type Chosen, rewardId } from '#activities/choices/choices';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { words } from '#activities/words';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { slotCount } from './slots.ts';

/** Fills the slots of bags. All bags of the activity stand side by side. */
export class OptionalBuyPopUi extends ChoicePopup {
  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.OPTIONAL_BUY_UPDATE, () => this.showTiers());
  }

  protected override placesOf({ bagList }: FunnyVo): ChoicePlace[] {
    return bagList
      .flatMap(({ conditionList }, index) => Array(slotCount(conditionList)).fill(index + 1))
      .map((tier: number, index) => ({ place: index + 1, tier }));
  }

  /**
   * With bags of 3 and 2 slots, place 4 has tier 2, whose first index is 3, so its slot is 4 - 1 -
   * 3 = 0. Choices count from 1; a free slot counts as 0 and yields pos_ 0.
   */
  protected override chosenAt(record: FunnyVo, place: number): Chosen {
    const places = this.placesOf(record);
    const { tier } = places[place - 1];
    const slot = place - 1 - places.findIndex((one) => one.tier === tier);
    const { id, rewardList } = record.bagList[tier - 1];
    const choice = App.funny.optionalBuyInfo[id]?.[slot] ?? 0;
    const reward = rewardList[choice - 1];
    return { pos_: reward ? rewardId(reward, choice - 1) : 0 };
  }

  /** What nobody has bought or earned can wait. */
  protected override isAwaited({ status }: FunnyBagData): boolean {
    return status === BagStatus.CLAIMABLE;
  }

  protected override nameOf({ p4, bagTitle }: FunnyBagData, index: number): string {
    return words(p4) || words(bagTitle) || super.nameOf({} as FunnyBagData, index);
  }
}
