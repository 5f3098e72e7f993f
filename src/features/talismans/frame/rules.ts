/*
 * Lights the red dot of the legends as soon as one of them can be raised.
 */
import { partsOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { legends } from './legends.ts';

export const talismanRules: Partial<RedPointRules> = {
  checkTalismanLegend: () => partsOf(legends).some((legend) => canRaise(legends, legend)),
};
