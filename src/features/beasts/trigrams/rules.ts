/*
 * Decides where red points show, from a single piece up to the tab. The tab asks each painting, a
 * painting asks its pieces, and a piece asks whether a star or a level can be raised; trading is a
 * second reason for the tab alone.
 */
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { partsOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { isBargain } from '#core/shop/gates';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { eightTrigrams, isFound, isUncovered } from './growth.ts';

const { levels, stars, groups } = eightTrigrams;

/** The paper of a painting pays for a scrap that it still lacks. */
export const canTrade = (group: number): boolean =>
  isUncovered(App.eightTrigramsManager, group) &&
  (App.shop.eightTrigramsGoods[group] ?? []).some(
    (ware) => isBargain(ware) && !isFound(App.eightTrigramsManager, ware.itemid, heldCount),
  );
/**
 * One painting is enough. A covered one never counts, even if its paper is in the bag.
 */
export const canTradeAny = (): boolean => partsOf(groups).some(canTrade);

export const paintingRules: Partial<RedPointRules> = {
  checkEightTrigramsPartUpg: (part) => canRaise(levels, part),
  checkEightTrigramsPartStar: (part) => canRaise(stars, part),
  checkEightTrigramsPart: (part) =>
    RedPointUtils.checkEightTrigramsPartStar(part) || RedPointUtils.checkEightTrigramsPartUpg(part),
  // True when the painting itself can be raised or at least one of its pieces calls.
  checkEightTrigramsTop: (group) =>
    canRaise(groups, group) ||
    groups.members(group).some((part) => RedPointUtils.checkEightTrigramsPart(part)),
  checkEightTrigramsToggleBtn: () =>
    canTradeAny() || partsOf(groups).some((group) => RedPointUtils.checkEightTrigramsTop(group)),
};
