/*
 * Decides when the five elements call for attention: once open, if an element has its dot or the
 * skill can be learnt.
 */
import { App } from '#core/App';
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { WHEEL, wheel } from './growth.ts';

/** The skill has another level to be learnt. */
export const wheelCalls = (): boolean => canRaise(wheel, WHEEL);

export const darkFiveRules: Partial<RedPointRules> = {
  checkDarkFiveRed: () =>
    App.darkFive.isOpen() && (App.darkFive.allinfoDict.some(({ isRed }) => isRed) || wheelCalls()),
};
