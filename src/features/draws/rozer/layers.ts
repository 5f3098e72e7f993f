import type { BagRecord } from '#activities/records';

type Prize = Pick<BagRecord, 'conditionList'>;

/** The layer of a prize, from 1. */
export const layerOf = ({ conditionList: [first] }: Prize): number => first?.value ?? 0;
/** The gift for luck belongs to no layer. */
export const isAward = ({ conditionList: [first] }: Prize): boolean => (first?.p3 ?? 0) > 0;
/** The best of its layer. */
export const isBig = ({ conditionList: [first] }: Prize): boolean => (first?.p5 ?? 0) > 0;
