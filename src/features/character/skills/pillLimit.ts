import { pillCap } from '#core/growth/pillCap';
import { StaticData } from '#core/tables/StaticData';

/** The stars of all big skills that let them take more pills of each kind, how many more, and the most. */
export const PILL_RULE = { step: 10, add: 10, most: 200 };

/** How many pills of a kind the big skills take, by the stars of all of them. */
export const pillLimit = (stars: number) =>
  pillCap(stars, { base: StaticData.IMM_DEAU_PCT_NUM, ...PILL_RULE });
