import { chosenAt, placesOf, rewardId } from '#activities/choices/choices';
import { type FunnyBagData, goodsOf } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import type { BagCondition, BagReward } from '#activities/records';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { parseNotation } from '#core/data/notation';

// Bags whose rewards the player chooses: each offers more than it has slots for.

/** How many slots a bag has. Its conditions name them as the keys of a JSON text. */
export function slotCount([terms]: readonly BagCondition[]): number {
  return Object.keys(parseNotation(terms?.p8, 'json') ?? {}).length;
}

/** The rewards on the slots of a bag, in their order; nothing on those that are still free. */
export function slotsOf(bag: FunnyBagData): (GoodsInfo | null)[] {
  const gem = App.funny.optionalGemVo;
  const rewards = gem?.id === bag.activity ? gemsOn(gem, bag) : choicesOf(bag);
  return rewards.map((reward) => (reward ? goodsOf(reward.tempId, reward.count) : null));
}

/** Choices name rewards by their places in the bag. */
function choicesOf({ id, conditionList, rewardList }: FunnyBagData): (BagReward | undefined)[] {
  const chosen = App.funny.optionalBuyInfo[id] ?? [];
  return Array.from({ length: slotCount(conditionList) }, (_, slot) => rewardList[(chosen[slot] ?? 0) - 1]);
}

/** The board of gems names them by their ids. */
function gemsOn(gem: FunnyVo, { id, rewardList }: FunnyBagData): (BagReward | undefined)[] {
  const tier = gem.bagList.findIndex((bag) => bag.id === id) + 1;
  return placesOf(gem)
    .filter((one) => one.tier === tier)
    .map(({ place }) => rewardList.find((one, index) => rewardId(one, index) === chosenAt(gem, place).pos_));
}

export const isSelected = (bag: FunnyBagData): boolean => slotsOf(bag).every(Boolean);
