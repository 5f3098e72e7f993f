/*
 * Sample data for both festivals, from which world.ts builds its activities. Goods and gifts are
 * written as "id,count" pairs joined by "|". The order counts: the index of an entry becomes its
 * place, and the index of a gift is the bit that remembers it, so moving either changes what a
 * player's stored state means.
 */
import { StaticData as Known } from '#core/tables/StaticData';
import type { TextKey } from '#core/text/TextTable';
import type { BagOffer } from '#server/core/activityBook';
import { INCENSE, sealOf } from '../../gods/core/sample/gods.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_JADE_ID, TID_MOUNT } = Known;

/** Gods whose seals belong together, and what it brings to have them all. */
export const SEALS = [
  {
    key: 'seals_weather',
    banner: 'storm',
    gods: [1, 2],
    goods: `${INCENSE},30|${TID_JADE_ID},100`,
  },
  {
    key: 'seals_order',
    banner: 'scales',
    gods: [3, 4, 5],
    goods: `${INCENSE},80|${TID_JADE_ID},250|${TID_STAR_1},2`,
  },
  {
    key: 'seals_fire',
    banner: 'flames',
    gods: [6, 7],
    goods: `${INCENSE},150|${TID_JADE_ID},400|${EUQIP_EVO},6`,
  },
] as const;
/**
 * Turns the gods' numbers into the ids of their seals, in the bracketed form that `membersOf`
 * takes apart again, such as "[1,2]".
 */
export const groupText = (gods: readonly number[]): string => `[${gods.map(sealOf).join()}]`;

interface Called extends Pick<BagOffer, 'goods'> {
  key: TextKey;
  /** His figure. */
  model: string;
  /**
   * Left out, the god hears everyone, as the server then takes 0.
   */
  vip?: number;
  /** What he wants. */
  gifts: string;
}

/** Gods of the house, who come for small things. */
export const CALLED: readonly Called[] = [
  {
    key: 'callgod_kitchen',
    model: 'god_ember',
    gifts: `${TID_GOODS_2},20|${TID_MOUNT},10|${TID_GOODS_1},10`,
    goods: `${TID_JADE_ID},120|${TID_STAR_1},1`,
  },
  {
    key: 'callgod_door',
    model: 'god_dawn',
    gifts: `${TID_GOODS_2},60|${ENCHANT_STONE},5|${TID_GOODS_1},15|${TID_MOUNT},10`,
    goods: `${TID_JADE_ID},260|${TID_STAR_1},3`,
  },
  {
    key: 'callgod_rain',
    model: 'god_river',
    vip: 3,
    gifts: `${ENCHANT_STONE},12|${TID_STAR_1},2|${TID_GOODS_2},150`,
    goods: `${TID_JADE_ID},420|${EUQIP_EVO},6`,
  },
];
