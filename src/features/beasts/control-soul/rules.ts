/*
 * Decides when the kites call for attention. The rules build on each other through RedPointUtils:
 * a piece calls when it can be fed or starred, a kite when it or one of its pieces calls, and
 * doKitesCall when some kite does.
 */
import { App } from '#core/App';
import { enough } from '#core/goods/enough';
import { partsOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { controlSoul } from './growth.ts';
import { type DrawCount, drawPrice } from './wind.ts';

const { levels, stars, groups } = controlSoul;

function canDraw(count: DrawCount): boolean {
  const price = drawPrice(count);
  // As long as no pool is known, the number left counts as enough and the price alone decides.
  // With 9 left, ten draws are refused.
  return !!price && enough(price) && (App.controlSoulManager.getReaminDrawNum() ?? count) >= count;
}

export const kiteRules: Partial<RedPointRules> = {
  checkControlSoulPartUpg: (part) => canRaise(levels, part),
  checkControlSoulPartStar: (part) => canRaise(stars, part),
  checkControlSoulPart: (part) =>
    RedPointUtils.checkControlSoulPartStar(part) || RedPointUtils.checkControlSoulPartUpg(part),
  checkControlSoulTop: (kite) =>
    canRaise(groups, kite) || groups.members(kite).some((part) => RedPointUtils.checkControlSoulPart(part)),
  checkControlSoulOneDraw: () => canDraw(1),
  checkControlSoulTenDraw: () => canDraw(10),
};

export const doKitesCall = (): boolean =>
  partsOf(groups).some((kite) => RedPointUtils.checkControlSoulTop(kite));
