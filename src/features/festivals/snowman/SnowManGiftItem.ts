import { BagRow } from '#activities/BagRow';
import { claimBag } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { BagStatus } from '#activities/records';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Events, type ItemEvent } from '#engine';
import type { Goal } from '#widgets/goals/ClaimRow';

/** Goods of which the player takes one. */
export type SnowChoice = GoodsInfo & { selected?: boolean };

/** What was chosen in each bag, also while its row is out of sight. */
const choices = new WeakMap<FunnyBagData, number>();

/** A present of which the player chooses what is in it. */
export class SnowManGiftItem extends BagRow {
  override initEvent(): void {
    super.initEvent();
    this.goodsList.addEventListener(Events.ITEM_TAP, ({ itemIndex }: ItemEvent) => {
      if (!this.data || this.data.status === BagStatus.DONE) return;
      choices.set(this.data, itemIndex);
      this.dataChanged();
    });
  }

  protected override get goal(): Goal | undefined {
    const { goal, data: bag } = { goal: super.goal, data: this.data };
    if (!goal || !bag) return goal;
    const choice = choices.get(bag) ?? 0;
    const isOpen = bag.status !== BagStatus.DONE;
    const goods = bag
      .getGoods()
      .map((one, place): SnowChoice => Object.assign(one, { selected: isOpen && place === choice }));
    const send = (id: number) => FunnyMsgProxy.sendReceiveReward(id, 1, { choice });
    return { ...goal, goods, claim: () => claimBag(this, bag, { send }) };
  }
}
