import { chosenAt, placesOf, rewardId } from '#activities/choices/choices';
import { type FunnyBagData, goodsOf } from '#activities/FunnyBagData';
import type { BagCondition } from '#activities/records';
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
  const { conditionList, rewardList } = bag;
  const gem = App.funny.optionalGemVo;
  const isGem = !!gem && gem.id === bag.activity;
  const tier = isGem ? gem.bagList.findIndex(({ id }) => id === bag.id) + 1 : 0;
  const choices = isGem
    ? placesOf(gem).flatMap((one) => (one.tier === tier ? chosenAt(gem, one.place).pos_ : []))
    : Array.from(
        { length: slotCount(conditionList) },
        (_, slot) => App.funny.optionalBuyInfo[bag.id]?.[slot] ?? 0,
      );
  return choices.map((choice) => {
    const reward = rewardList.find((one, index) => rewardId(one, index) === choice);
    return reward ? goodsOf(reward.tempId, reward.count) : null;
  });
}

export const isSelected = (bag: FunnyBagData): boolean => slotsOf(bag).every(Boolean);
