/*
 * Decides which cards and kinds call with a red point. The rules ask canRaise of the matching
 * growth, and typeCalls joins them into one answer for a kind, which is what lights the dot of the
 * tab.
 */
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { templateOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { CHAOS, cardLevels, cardStars, cardsOf, cardTypes } from './growth.ts';

const { getSubTypeByTid } = UpgradeTemplate;

export const cardRules: Partial<RedPointRules> = {
  // The growths go by card number, which is drawn from the template's tid.
  checkTalismanAuxStartByTemp: ({ tid }) => canRaise(cardStars, getSubTypeByTid(tid)),
  // A star that can be taken is enough, and so is a level.
  checkTalismanAuxByTemp: (card) =>
    RedPointUtils.checkTalismanAuxStartByTemp(card) || canRaise(cardLevels, getSubTypeByTid(card.tid)),
  checkOneTalismanAuxType: (type) => canRaise(cardTypes, type),
  /** A card of chaos that rises. */
  hundunItemRedPoint: (card) => canRaise(cardLevels, card),
};

/** Whether there is something to do for a kind of cards. */
export function typeCalls(type: number): boolean {
  const calls = cardsOf(type).some((card) => {
    const template = templateOf(cardLevels, card);
    return (
      (!!template && RedPointUtils.checkTalismanAuxByTemp(template)) ||
      (type === CHAOS && RedPointUtils.hundunItemRedPoint(card))
    );
  });
  // Chaos has no level of its own, so its answer rests on its cards alone.
  return calls || (type !== CHAOS && RedPointUtils.checkOneTalismanAuxType(type));
}
