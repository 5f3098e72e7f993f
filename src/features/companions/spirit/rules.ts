/*
 * Answers whether a dot is due for levels, stars, evolutions, pieces and suits. Small rules ask
 * canRaise or reachesNext, and the wider ones combine them through RedPointUtils or PAGES.
 */
import { App } from '#core/App';
import { partsOf, templateOf } from '#core/growth/attributes';
import { SHARED } from '#core/growth/Look';
import { reachesNext } from '#core/growth/pointsProgress';
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { spirits } from '../core/companions.ts';
import { spiritEquip, spiritEvolution, spiritSuit } from './growth.ts';
import { PAGES } from './pages.ts';
import { piecesOf } from './SpiritManager.ts';

export const spiritRules: Partial<RedPointRules> = {
  /** Not for single goods: the next level can be reached. */
  checkSpiritUpRedpoint: () => reachesNext(spirits.level, SHARED),
  checkSpiritStarRedpoint: (spirit) => canRaise(spirits.raise, spirit),
  // A hidden kind never gives a dot, even if it could be raised, because SpiritUpView does not
  // list it.
  checkSpiritUpOneRedPoint: (kind) =>
    !templateOf(spiritEvolution, kind)?.hide && canRaise(spiritEvolution, kind),
  checkSpiritUpAllRedPoint: () =>
    partsOf(spiritEvolution).some((kind) => RedPointUtils.checkSpiritUpOneRedPoint(kind)),

  checkSpiritEquipRedpoint: (piece) => canRaise(spiritEquip, piece),
  // One raisable piece is enough. With fresh set, a piece already worn is skipped before its own
  // rule is asked; a suit without pieces gives false.
  checkSpiritSuitEquipRedpoint: (suit, fresh) =>
    piecesOf(templateOf(spiritSuit, suit)).some(
      (piece) => (!fresh || !App.spirit.equipDict[piece]) && RedPointUtils.checkSpiritEquipRedpoint(piece),
    ),
  checkSpiritSuitRedpoint: (suit) => canRaise(spiritSuit, suit),

  // The search stops at the first page with something to do.
  checkSpiritRedpoint: () => PAGES.some(({ rule }) => rule()),
};
