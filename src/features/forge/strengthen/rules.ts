/*
 * Decides when red points light up for strengthening and stars. The rules over slots ask
 * `canRaise` with the same growths that the views use, so costs and gates are kept in one place.
 */
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { enough } from '#core/goods/enough';
import { canRaise, player } from '#core/growth/raiseState';
import { neighbour } from '#core/neighbours';
import { MaxLevel } from '#core/tables/MaxLevel';
import { StaticData } from '#core/tables/StaticData';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { SLOTS } from '../core/slots.ts';
import { SWITCHES } from '../core/storeTabs.ts';
import { PERFECT_FROM, perfectPrice, perfectStars, stars, strengthening } from './growth.ts';

const rebirths = neighbour('player', { isPeak: false });

export const strengthenRules: Partial<RedPointRules> = {
  checkIntensifyRedPoint: () => SLOTS.some((slot) => canRaise(strengthening, slot)),
  checkUpstarRedPoint: () =>
    isopen(SWITCHES.stars) &&
    standing.chapter() >= StaticData.STARUP_CH &&
    SLOTS.some((slot) => canRaise(stars, slot) || canRaise(perfectStars, slot)),
  checkOneKeyUpstarRP: () => SLOTS.some((slot) => canRaise(stars, slot)),
  perfectUpstarRedPoint: (star) =>
    star >= PERFECT_FROM && star < (stars.limit?.(player, 0) ?? 0) && enough(perfectPrice(star)),
  /** A star early, for whoever would save the stones. */
  checkPerfectUpstar: (star) => {
    // The cap follows rebirth alone. As `star + 1` is compared, a slot with 9 stars passes here
    // while `perfectUpstarRedPoint` still refuses it until 10; both need the price for the present
    // star.
    const cap = rebirths.isPeak ? MaxLevel.UPSTAR_MAX_LEVEL : MaxLevel.UPSTAR_NORMAL_LEVEL;
    return star + 1 >= PERFECT_FROM && star < cap && enough(perfectPrice(star));
  },
};
