import type { TextKey } from '../text/TextTable.ts';

/** How many cells each bag has. The server keeps to the same sizes: what finds no cell waits there. */
export const BAG_SIZES = {
  equipBagSize: 60,
  // Hundreds of kinds lie on the road.
  itemBagSize: 500,
  propBagSize: 200,
  propEnercleBagSize: 200,
  runeBagSize: 200,
  soulCrystalBagSize: 200,
  fairyBagSize: 100,
  houseBagSize: 200,
};

export type BagSize = keyof typeof BAG_SIZES;

interface Bag {
  /** The master types of the goods that share it. */
  holds: readonly number[];
  size: BagSize;
  /** The key of what the player reads when it has no cell left. */
  full: TextKey;
}

const FULL: TextKey = '432';
const items: Bag = { holds: [3, 5], size: 'itemBagSize', full: FULL };

/** By the master type of goods. Types without a bag always find room. */
export const BAGS: Readonly<Record<number, Bag | undefined>> = {
  2: { holds: [2], size: 'equipBagSize', full: 'equip_bag_full' },
  3: items,
  4: { holds: [4], size: 'propBagSize', full: FULL },
  5: items,
  6: { holds: [6], size: 'propEnercleBagSize', full: FULL },
  7: { holds: [7], size: 'runeBagSize', full: '477' },
  10: { holds: [10, 11], size: 'soulCrystalBagSize', full: '483' },
  14: { holds: [14], size: 'fairyBagSize', full: 'fairy_bag_full' },
};
